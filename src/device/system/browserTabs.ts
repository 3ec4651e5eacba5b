export * from './browserTabs.web'
