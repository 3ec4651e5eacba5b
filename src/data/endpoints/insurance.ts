import type { Amount } from '@/helpers/numbers'
import type { PaymentMethodCode } from '@/helpers/payments'
import type {
  InsuranceBranch,
  InsuranceClaimInfo,
  InsuranceClaimRequest,
  InsuranceClaimStatusRecord,
  InsuranceClaimVendor,
  InsuranceCode,
  InsuranceListing,
  InsurancePolicy,
  InsurancePurchaseOrder,
  InsurancePurchaseTransaction,
  InsuranceQrisPayment,
  MotorInsuranceTerms,
  RenewalInfo,
  RenewalPayment,
  RenewalRegistration,
  RenewalRequest,
  RenewalTarget,
} from '../records/insurance'
import type { EwalletList, HowToPay } from '../records/payment'
import { get, post, type With } from './define'
import type { PlaceRecord } from './location'

type Id = number | string
type Held = With<InsurancePolicy[], { transaction: InsurancePurchaseTransaction[] }>

export const insuranceEndpoints = {
  /** The person's policies with their contacts. */
  getPolisData: get<InsurancePolicy[]>({ no: 'NOT_FOUND' }),
  /** Takes the orders for both kinds of insurance. Until it is paid, the last one for the same counts. */
  buyInsurancePackageMotor: post<null, InsurancePurchaseOrder>({ sets: true }),
  checkStatusInsuranceRenewal: post<
    RenewalPayment,
    { engine_number: string; type: InsuranceCode; polis_number?: string }
  >({ no: 'UNFINISHED' }),
  getDistricByCity: get<PlaceRecord[]>(),
  /** These two are followed by the insurer's id. */
  getInsuranceClaimBranch: get<{ branch?: InsuranceBranch[] }>(),
  getInsuranceClaimInfo: get<InsuranceClaimInfo | null>(),
  /** Followed by the claim's id. */
  getInsuranceClaimStatus: get<InsuranceClaimStatusRecord | null>(),
  getInsuranceClaimVendor: get<InsuranceClaimVendor[]>(),
  getInsurancePackageLife: get<InsuranceListing[]>(),
  getInsurancePackageMotor: get<InsuranceListing[]>(),
  /** These two answer with the purchases in progress as well. */
  getMotorInsurance: get<Held, { motorcycle_id: Id }>({ no: 'NOT_FOUND' }),
  getMotorLifeInsurance: get<Held, { motorcycle_id: Id }>({ no: 'NOT_FOUND' }),
  getMotorInsuranceDetail: get<
    MotorInsuranceTerms,
    { product_id: Id; digit_code_3: string; purchase_date_year: number | null }
  >(),
  insuranceEwallet: post<EwalletList>(),
  insuranceHowToPay: post<HowToPay>(),
  insuranceRenewalInfo: get<
    RenewalInfo,
    { engine_number: string; type: InsuranceCode; polis_number: string; duration?: number }
  >(),
  payInsuranceRenewal: post<RenewalPayment, RenewalTarget & { amount?: Amount; value_of_renewal?: Amount }>({
    sets: true,
  }),
  /** Opens the payment of a purchase; without `type_epayment` it tells of the one that is open. */
  payQrisInsurancePackage: post<InsuranceQrisPayment, { id: Id; type_epayment?: PaymentMethodCode }>({ sets: true }),
  postClaimInsurance: post<{ claim_status?: string }, InsuranceClaimRequest>({
    changes: ['polis_number'],
    seenIn: 'Asuransi',
  }),
  submitInsuranceRenewal: post<RenewalRegistration, RenewalRequest>({ sets: true }),
}
