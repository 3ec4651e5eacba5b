export * from './opener.web'
