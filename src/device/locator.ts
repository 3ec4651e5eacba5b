export * from './locator.web'
