export * from './history'
export * from './labels'
export * from './transfer'
