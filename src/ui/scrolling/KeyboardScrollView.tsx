export * from './KeyboardScrollView.web'
