export * from './Sweep.web'
