export * from './reading.web'
