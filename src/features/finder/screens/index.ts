export {
  FindContainer as BookingSelectTorve,
  FindContainer as ContractServiceSelectTorve,
  FindContainer as RidingTestTorve,
  FindContainerJorf as JorfRidingTestTorve,
} from './FindContainer'
export { FindNetworkContainer as Find } from './FindNetworkContainer'
export { PosService as BookingSelectPos } from './PosService'
export { TorveDetailMapContainer as TorveDetailMap } from './TorveDetailMapContainer'
