export * from './back.web'
