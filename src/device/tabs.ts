export * from './tabs.web'
