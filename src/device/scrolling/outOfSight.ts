export * from './outOfSight.web'
