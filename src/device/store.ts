export * from './store.web'
