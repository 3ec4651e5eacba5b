export * from './stack.web'
