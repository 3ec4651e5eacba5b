export { ContractServiceDetailContainer as ContractServiceDetail } from './ContractServiceDetail'
export {
  ContractServiceLandingContainer as ContractServiceLanding,
  ContractServiceLandingContainer as ContractServiceSelectPackage,
} from './ContractServiceLanding'
export { ContractServiceQrContainer as ContractServiceQR } from './ContractServiceQR'
export { ContractServiceSelectPaymentContainer as ContractServiceSelectPayment } from './ContractServiceSelectPayment'
export { ContractServiceSuccessContainer as ContractServiceSuccess } from './ContractServiceSuccess'
export { VUROnBoardingContainer as VUROnboarding } from './VUROnboarding'
