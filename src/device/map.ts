export * from './map.web'
