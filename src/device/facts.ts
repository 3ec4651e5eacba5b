export * from './facts.web'
