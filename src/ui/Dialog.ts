export * from './Dialog.web'
