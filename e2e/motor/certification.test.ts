import { journey, journeyWithPictures, type Phone } from '../harness'

const ARKA = { id: 2001, engine_number: 'AR16E1000101' }
const SORA = { id: 2002 }

/** The home page tells him each time that the dealers know of one more motorcycle. */
const notNow = (phone: Phone) => phone.tap('Lewati')

async function openAsBudi(phone: Phone) {
  await phone.openAs('budi')
  await notNow(phone)
}

journey('has a motorcycle graded, and reads its certificate', async (phone) => {
  await openAsBudi(phone)
  await phone.openPage('Motor_Certification', ARKA)
  await phone.sees('Motor kamu belum memiliki sertifikasi.')
  await phone.tap('MULAI GRADING MOTOR')
  await phone.tap('BATAL')
  await phone.tap('MULAI GRADING MOTOR')
  await phone.tap('OKE')
  await phone.tap('YA')
  await phone.later(3600)
  // The message that it is done leads to the motorcycle, whatever page is open by then.
  await phone.tap('Selesai')
  await phone.sees('Motor kamu sudah memiliki sertifikasi')
  await phone.tap('Lihat & Cek Sertifikasi Motor')
  await phone.sees('GRADE A')
  await phone.tap('LIHAT SERTIFIKAT')
  await phone.sees('Skor 90/100')
  await phone.tap('CEK REKOMENDASI')
  await phone.sees('Motor Anda Dalam Kondisi Prima')
  await phone.tap('OKE')
  await phone.sees('Skor 90/100')
})

journey('says at once that a grading is going on', async (phone) => {
  await openAsBudi(phone)
  await phone.openPage('Motor_UpdateMileage', {
    update_for: 'motor-certification',
    motor_id: ARKA.id,
    engine_number: ARKA.engine_number,
  })
  await phone.fill('Kilometer', '9100')
  await phone.tap('Lanjut')
  await phone.tap('YA')
  await phone.sees('Grading Motor Kamu sedang di Proses')
  await phone.tap('Kembali ke Dashboard')
  await phone.openPage('Motor_Detail', ARKA)
  await phone.tap('Selesai')
  await phone.sees('9.100')
  await phone.sees('Grading sertifikasi motor sedang dalam proses')
  await phone.openPage('Motor_Certification', ARKA)
  await phone.sees('Grading Motor Kamu sedang di Proses')
  await phone.back()
  await phone.sees('Detail Motor')
})

journeyWithPictures('shares a certificate as a picture, once for each wish to', async (phone) => {
  await openAsBudi(phone)
  await phone.openPage('Motor_Certification', SORA)
  await phone.tap('SHARE')
  await phone.sees('Yuk Bagikan Sekarang')
  await phone.back()
  await phone.seesNot('Yuk Bagikan Sekarang')
  await phone.tap('CEK REKOMENDASI')
  await phone.sees('Sparepart yang perlu diperhatikan')
  await phone.tap('Kembali')
  await phone.tap('Kembali')
  await phone.tap('LIHAT SERTIFIKAT')
  await phone.sees('Skor 69/100')
  await phone.seesNot('Yuk Bagikan Sekarang')
})

journey('tells a lost network from a refusal', async (phone) => {
  const { page } = phone
  await openAsBudi(phone)
  await page.route('**/api/getMotorCertificationV2/**', (route) => route.abort())
  await phone.openPage('Motor_Certification', ARKA)
  await phone.sees(/kesalahan jaringan/)
  await page.unroute('**/api/getMotorCertificationV2/**')
  await phone.tryAgain()
  await phone.tap('MULAI GRADING MOTOR')
  await phone.tap('OKE')
  await phone.sees('Mulai grading sekarang?')
  await page.context().setOffline(true)
  await phone.tap('YA')
  await phone.sees(/kesalahan jaringan/)
  await phone.tap('OK')
  await page.context().setOffline(false)
  await phone.tap('YA')
  await phone.sees('Grading Motor Kamu sedang di Proses')

  await phone.openPage('Motor_CertificationConfirmation', { motorId: ARKA.id })
  await phone.tap('YA')
  await phone.sees('Sertifikasi Belum Bisa di Proses')
  await phone.sees('Grading motor kamu sedang diproses')
})
