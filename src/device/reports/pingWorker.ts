export * from './pingWorker.web'
