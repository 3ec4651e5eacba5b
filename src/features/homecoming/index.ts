export { HomecomingTransactionListener } from './api/order'
