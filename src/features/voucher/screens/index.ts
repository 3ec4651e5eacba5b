export * from './deals'
export * from './landing'
export * from './lists'
export * from './merchants'
