import { get, post } from './define'

export const packagesEndpoints = {
  contractSvcBuyPackage: post(),
  contractSvcCheckPendingPayment: post(),
  contractSvcDetail: get(),
  contractSvcDetailUser: get(),
  contractSvcHistory: get(),
  contractSvcList: get(),
  contractSvcPayment: post(),
  contractSvcPaymentMethod: get(),
  contractSvcPaymentQRISConfirmation: post(),
  contractSvcUser: get(),
  getVUROnboarding: get(),
}
