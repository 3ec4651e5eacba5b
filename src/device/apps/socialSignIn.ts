export * from './socialSignIn.web'
