export * from './referrer.web'
