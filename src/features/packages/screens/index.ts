export { ContractServiceDetail } from './ContractServiceDetail'
export {
  ContractServiceLanding,
  ContractServiceLanding as ContractServiceSelectPackage,
} from './ContractServiceLanding'
export { ContractServiceQR } from './ContractServiceQR'
export { ContractServiceSelectPayment } from './ContractServiceSelectPayment'
export { ContractServiceSuccess } from './ContractServiceSuccess'
export { VUROnboarding } from './VUROnboarding'
