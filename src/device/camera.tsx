export * from './camera.web'
