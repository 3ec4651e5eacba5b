export * from './confirm'
export * from './coupons'
export * from './form'
