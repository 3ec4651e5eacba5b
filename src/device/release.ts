export * from './release.web'
