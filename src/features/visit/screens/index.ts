export * from './detail'
export * from './payment'
export * from './rating'
