export * from './calendar.web'
