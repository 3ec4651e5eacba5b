export { BlankListSection } from './components/BlankListSection'
