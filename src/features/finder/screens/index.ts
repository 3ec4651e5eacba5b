export { PosService as BookingSelectPos } from './BookingSelectPos'
export {
  FindContainer as BookingSelectTorve,
  FindContainer as ContractServiceSelectTorve,
  FindContainer as RidingTestTorve,
  FindContainerJorf as JorfRidingTestTorve,
} from './BookingSelectTorve'
export { FindNetworkContainer as Find } from './Find'
export { TorveDetailMapContainer as TorveDetailMap } from './TorveDetailMap'
