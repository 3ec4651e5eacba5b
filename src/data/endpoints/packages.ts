import type {
  ContractServicePackage,
  ContractServicePendingPayment,
  PackagePaymentMethods,
  PackagePaymentRequest,
  PackagePurchase,
  VurSlide,
} from '../records/packages'
import { get, post } from './define'

type Id = number | string

export const packagesEndpoints = {
  contractSvcBuyPackage: post(),
  contractSvcCheckPendingPayment: post<ContractServicePendingPayment | ContractServicePendingPayment[]>(),
  contractSvcDetail: get(),
  contractSvcDetailUser: get(),
  /** Beside `data` stand `expired_payment`, the purchases that nobody paid in time, and `settings`. */
  contractSvcHistory: get<ContractServicePackage[]>(),
  /** The next two also carry `settings`. */
  contractSvcList: get<ContractServicePackage[], { reference_id: Id; motorcycle_id: Id }>(),
  contractSvcPayment: post<PackagePurchase, PackagePaymentRequest>({ changes: true, seenIn: 'Paket Servis' }),
  contractSvcPaymentMethod: get<PackagePaymentMethods>(),
  /** Accepted once the money is there. */
  contractSvcPaymentQRISConfirmation: post<null, { transaction_id: Id; type: string }>(),
  contractSvcUser: get<ContractServicePackage[], { motorcycle_id: Id }>(),
  getVUROnboarding: get<VurSlide[]>(),
}
