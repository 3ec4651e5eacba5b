export * from './keyboard.web'
