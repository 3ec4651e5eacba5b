export * from './sight.web'
