import type { searchEndpoints } from '@/data/endpoints/search'
import { handlers, refuse } from './define'
import { readMotorCode } from './motorCodes'
import { merchantRecord, readCounterCode } from './voucherMerchants'

export const searchHandlers = handlers<typeof searchEndpoints>({
  /** Every code of the network is recognised here. */
  checkQRGlobal: ({ body }) => {
    const sale = readMotorCode(body.qr_data)
    if (sale) return { type: 'add-motor', md: sale.dealer, data: { md: sale.dealer } }
    const merchant = readCounterCode(body.qr_data)
    if (merchant) return { type: 'merchant-data', data: merchantRecord(merchant) }
    throw refuse('QR code tidak dikenali', { title: 'QR Tidak Dikenali', data: { type: 'unknown' } })
  },
})
