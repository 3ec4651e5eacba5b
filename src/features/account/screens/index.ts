export * from './codes'
export * from './entry'
export * from './pin'
