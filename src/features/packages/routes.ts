import { feature, screen } from '@/data/navigation/feature'
import type { PackageDetailParams, PackageLandingParams } from './params'

const landingOptions = { internalParams: ['motorData'] }

export const packagesFeature = feature(() => import('./screens'), {
  ContractServiceLanding: screen<PackageLandingParams>(landingOptions),
  ContractServiceSelectPackage: screen<PackageLandingParams>(landingOptions),
  ContractServiceDetail: screen<PackageDetailParams>({ internal: true }),
  ContractServiceSelectPayment: screen(),
  ContractServiceQR: screen(),
  ContractServiceSuccess: screen({ internal: true }),
  VUROnboarding: screen(),
})
