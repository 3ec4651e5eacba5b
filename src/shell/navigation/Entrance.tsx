export * from './Entrance.web'
