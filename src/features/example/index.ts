export * from './components/BlankListSection'
