import { LABEL } from '../records/examples'
import { addExamples } from '../server/exampleHelpers'

addExamples({
  checkQRGlobal: () => ({ qr_data: { qr_url: LABEL.qrcode } }),
})
