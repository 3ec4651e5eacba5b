export * from './browse'
export * from './checkout'
export * from './orders'
