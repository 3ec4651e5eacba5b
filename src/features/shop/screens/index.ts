export * from './browse'
export * from './orders'
