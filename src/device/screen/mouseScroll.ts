export * from './mouseScroll.web'
