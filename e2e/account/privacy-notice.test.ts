import { journey } from '../harness'

const BUDI = '081200000001'
const json = { 'content-type': 'application/json' }

journey(
  'reads the privacy notice once it can be had, and agrees to it',
  async (phone) => {
    const fault = (body: object) =>
      phone.backend('/demo/faults', { method: 'POST', headers: json, body: JSON.stringify(body) })
    await phone.signIn(BUDI)
    await phone.isHome('Budi Santoso')

    await fault({ operation: 'getPrivacyPolicyContent', fault: 'fail' })
    await phone.openPage('PopupPageNotification', { type: 'privacy-policy' })
    await phone.sees('Coba Lagi')
    await fault({ operation: 'getPrivacyPolicyContent' })
    await phone.tap('Coba Lagi')
    await phone.sees('Data yang kami kumpulkan')

    await phone.tap(/Saya mengerti dan menyetujui/)
    await phone.tap('SETUJU')
    await phone.seesNot('Kebijakan Privasi Akun')
  },
  'no-pin',
)
