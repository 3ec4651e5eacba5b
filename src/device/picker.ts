export * from './picker.web'
