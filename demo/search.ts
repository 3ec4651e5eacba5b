import type { searchEndpoints } from '@/data/endpoints/search'
import { handlers, refuse } from './define'
import { readMotorCode } from './motorCodes'

export const searchHandlers = handlers<typeof searchEndpoints>({
  /** Every code of the network is recognised here; motorcycles are only the first kind. */
  checkQRGlobal: ({ body }) => {
    const sale = readMotorCode(body.qr_data)
    if (sale) return { type: 'add-motor', md: sale.dealer, data: { md: sale.dealer } }
    throw refuse('QR code tidak dikenali', { title: 'QR Tidak Dikenali', data: { type: 'unknown' } })
  },
})
