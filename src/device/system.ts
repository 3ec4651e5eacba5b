export * from './system.web'
