export * from './deviceFacts.web'
