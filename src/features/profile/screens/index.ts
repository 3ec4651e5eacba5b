export * from './main'
export * from './more'
