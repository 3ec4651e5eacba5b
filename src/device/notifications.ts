export * from './notifications.web'
