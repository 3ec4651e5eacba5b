export * from './keys.web'
