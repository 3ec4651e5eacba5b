import { addExamples, pictureFile, requestData, sampleInput } from '../server/exampleHelpers'
import { DEMO_PIN } from '../world/people'
import { counterCode, MERCHANTS, type Merchant } from './merchants'
import { VOUCHERS } from './userVouchers'

const merchant = MERCHANTS.find(({ city }) => city.province.code === '31') as Merchant

const visitCode = () => ({
  merchant_id: merchant.id,
  qr_code: counterCode(merchant),
  pic_code: sampleInput('Merchants', merchant.name),
})

addExamples({
  redeemDealCode: () => [{ item_id: 902, code: 'poinku' }, 'sari'],
  redeemDigitalProduct: async () => {
    const phone_number = '081200000001'
    const [nominal] = await requestData('listDigitalProductPulsa', { phone_number })
    return { ...nominal, phone_number }
  },
  redeemManual: { inventory_id: VOUCHERS.budisCoffee },
  redeemWithPoints: { item_id: 401, pin: DEMO_PIN },
  scanMerchant: () => visitCode(),
  sendNotifMerchant: async () => ({ merchant_trans_id: (await requestData('scanMerchant', visitCode())).id }),
  uploadReceiptMerchant: async () => ({
    ...pictureFile(),
    merchant_trans_id: String((await requestData('scanMerchant', visitCode())).id),
  }),
  setFlashSaleRememberMe: { flashsale_id: 702, item_id: 70_203 },
})
