export * from './social.web'
