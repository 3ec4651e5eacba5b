import { feature, screen } from '@/data/navigation/feature'

export const packagesFeature = feature(() => import('./screens'), {
  ContractServiceLanding: screen(),
  ContractServiceSelectPackage: screen(),
  ContractServiceDetail: screen(),
  ContractServiceSelectPayment: screen(),
  ContractServiceQR: screen(),
  ContractServiceSuccess: screen(),
  VUROnboarding: screen(),
})
