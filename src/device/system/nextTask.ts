export * from './nextTask.web'
