export * from './capture.web'
