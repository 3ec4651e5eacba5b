export {
  ContractServiceLandingContainer as ContractServiceLanding,
  ContractServiceLandingContainer as ContractServiceSelectPackage,
} from './ContractServiceLanding'
