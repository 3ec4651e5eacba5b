export * from './chat'
export * from './complaints'
export * from './help'
export * from './motor'
