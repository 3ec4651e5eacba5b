export * from './screenshot.web'
