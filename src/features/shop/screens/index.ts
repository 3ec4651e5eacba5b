export * from './browse'
