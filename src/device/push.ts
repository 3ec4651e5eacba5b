export * from './push.web'
