export * from './sms.web'
