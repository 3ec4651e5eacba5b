export * from './FloatingLabel.web'
