export * from './systemPermissions.web'
