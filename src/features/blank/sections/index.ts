export * from './BlankListSection'
