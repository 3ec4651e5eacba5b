export * from './share.web'
