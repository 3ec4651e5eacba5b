export * from './files.web'
