export * from './watchFaults.web'
