export * from './keyValueStore.web'
