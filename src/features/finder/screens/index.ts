export { BookingSelectPos } from './BookingSelectPos'
export {
  BookingSelectTorve,
  BookingSelectTorve as ContractServiceSelectTorve,
  BookingSelectTorve as RidingTestTorve,
  JorfRidingTestTorve,
} from './BookingSelectTorve'
export { Find } from './Find'
export { TorveDetailMap } from './TorveDetailMap'
