export * from './firebase.web'
