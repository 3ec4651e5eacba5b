export * from './AutoSizeText.web'
