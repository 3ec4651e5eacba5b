import { LABEL } from '../records/examples'
import { examples } from '../server/asking'

examples({
  checkQRGlobal: () => ({ qr_data: { qr_url: LABEL.qrcode } }),
})
