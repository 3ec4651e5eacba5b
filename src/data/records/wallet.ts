/** The tokens that the wallet's payment kit works with. */
export interface OrvelPayCredential {
  access_token?: string
  refresh_token?: string
}

/** One payment by QRIS. */
export interface OrvelPayQrisTransaction {
  trx_num: string
  /** The wallet's own id, by which the payment kit reports. */
  orvelpay_trx_id?: string
  status?: 'SUCCESS' | 'PENDING' | 'VOID' | 'FORBIDDEN'
  merchant_name?: string
  payment_amount?: number | string
  payment_time?: string | null
  /** Ready to show; the service adds them. */
  status_text?: string
  timestamp?: string
  price_text?: string
}
