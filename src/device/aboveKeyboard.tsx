export * from './aboveKeyboard.web'
