export * from './splash.web'
