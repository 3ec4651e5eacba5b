export * from './history'
export * from './labels'
export * from './tracking'
export * from './transfer'
