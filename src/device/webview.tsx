export * from './webview.web'
