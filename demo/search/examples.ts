import { LABEL } from '../records/examples'
import type { Examples } from '../server/asking'

export const searchExamples: Examples = {
  checkQRGlobal: () => ({ qr_data: { qr_url: LABEL.qrcode } }),
}
