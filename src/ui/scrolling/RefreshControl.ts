export * from './RefreshControl.web'
