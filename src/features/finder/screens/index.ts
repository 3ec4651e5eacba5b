export { Find } from './Find'
export { PosService as BookingSelectPos } from './PosService'
export { TorveDetailMap } from './TorveDetailMap'
export {
  JorfTorvePicker as JorfRidingTestTorve,
  TorvePicker as BookingSelectTorve,
  TorvePicker as ContractServiceSelectTorve,
  TorvePicker as RidingTestTorve,
} from './TorvePicker'
