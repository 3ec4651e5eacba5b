export { ListInbox } from './components/ListInbox'
