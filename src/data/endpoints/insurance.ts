import { get, post } from './define'
import type { PlaceRecord } from './location'

export const insuranceEndpoints = {
  /** The person's policies with their contacts. */
  getPolisData: get(),
  buyInsurancePackageMotor: post(),
  checkStatusInsuranceRenewal: post(),
  getDistricByCity: get<PlaceRecord[]>(),
  getInsuranceClaimBranch: get(),
  getInsuranceClaimInfo: get(),
  getInsuranceClaimStatus: get(),
  getInsuranceClaimVendor: get(),
  getInsurancePackageLife: get(),
  getInsurancePackageMotor: get(),
  getMotorInsurance: get(),
  getMotorInsuranceDetail: get(),
  getMotorLifeInsurance: get(),
  insuranceEwallet: post(),
  insuranceHowToPay: post(),
  insuranceRenewalInfo: get(),
  payInsuranceRenewal: post(),
  payQrisInsurancePackage: post(),
  postClaimInsurance: post(),
  submitInsuranceRenewal: post(),
}
