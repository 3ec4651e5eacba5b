export * from './scrollReach.web'
