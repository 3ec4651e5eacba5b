import type { Context } from 'hono'
import { html, raw } from 'hono/html'
import encodeQR from 'qr'
import { formatPrice } from '@/helpers/numbers'
import { page, pages } from '../server/pages'
import { state } from '../server/state'
import { qrisRecord } from '../world/payments'
import { cancelInstallment, type InstallmentPayment, payInstallment } from './installments'

const TERMS = [
  'Kredit disediakan oleh Jorf dan diberikan setelah survei dan persetujuan.',
  'Data yang kamu isi harus benar dan sesuai dengan KTP yang masih berlaku.',
  'Jorf dapat menghubungi kamu, keluarga atau tempat kerjamu untuk memeriksa data.',
  'DP, cicilan dan tenor pada aplikasi adalah perkiraan; yang berlaku adalah perjanjian kredit yang kamu tandatangani.',
  'Keterlambatan pembayaran dikenai denda sesuai perjanjian.',
]

pages.get('/credit-terms', (c) =>
  page(c, 'Syarat dan Ketentuan Kredit', html`<ul>${TERMS.map((term) => html`<li>${term}</li>`)}</ul>`),
)

const findPayment = (c: Context) => state.installmentPayments.find(({ code }) => code && code === c.req.param('code'))

const billCard = ({ no_kontrak, installment_period, installment_paid }: InstallmentPayment) =>
  html`<div class="card">
    <p>Kontrak ${no_kontrak}, angsuran <span style="white-space: nowrap">ke-${installment_period}</span></p>
    <h1 style="margin: 0">${formatPrice(installment_paid)}</h1>
  </div>`

const notFound = (c: Context) =>
  page(c, 'Tagihan tidak ditemukan', html`<p>Kembali ke aplikasi dan cek nomor kontrak kamu.</p>`)

const FINAL_TEXTS: Record<string, [title: string, text: string]> = {
  PAID: ['Pembayaran berhasil', 'Terima kasih. Lihat buktinya di Riwayat pada aplikasi.'],
  FAILED: ['Pembayaran dibatalkan', 'Kamu bisa mengulanginya dari Riwayat pada aplikasi.'],
}

/** The financing company's own page, on which a bill is paid. */
pages.get('/jorf/:code', (c) => {
  const payment = findPayment(c)
  if (!payment) return notFound(c)
  const finalText = FINAL_TEXTS[payment.payment_status ?? '']
  if (finalText) return page(c, finalText[0], html`${billCard(payment)}<p>${finalText[1]}</p>`)
  const hasWallet = state.wallets.some(({ person }) => person === payment.person)
  return page(
    c,
    'Pilih cara bayar',
    html`${billCard(payment)}
      <form method="post">
        <button name="method" value="qris">QRIS</button>
        ${hasWallet ? html`<button name="method" value="orvelpay" style="margin-top: 12px">OrvelPay</button>` : ''}
        <button name="method" value="none" class="quiet">Batalkan pembayaran</button>
      </form>`,
  )
})

pages.post('/jorf/:code', async (c) => {
  const payment = findPayment(c)
  const { method } = await c.req.parseBody()
  if (payment?.payment_status !== 'PENDING') return c.redirect(c.req.path)
  if (method === 'orvelpay') return c.redirect(`/pages/orvelpay/pay?code=${payInstallment(payment, method).code}`)
  if (method === 'qris') return c.redirect(`${c.req.path}/qris`)
  cancelInstallment(payment)
  return c.redirect(c.req.path)
})

pages.get('/jorf/:code/qris', (c) => {
  const payment = findPayment(c)
  if (!payment) return notFound(c)
  if (payment.payment_status !== 'PENDING') return c.redirect(c.req.path.replace(/\/qris$/, ''))
  const code = encodeQR(qrisRecord(payInstallment(payment, 'qris')).qr ?? '', 'svg')
  return page(
    c,
    'Pindai untuk membayar',
    html`${billCard(payment)}
      <div style="max-width: 260px; margin: 0 auto 16px">${raw(code)}</div>
      <p>Buka e-wallet atau mobile banking, lalu pindai kode ini. Halaman ini berubah sendiri setelah pembayaran diterima.</p>
      <script>
        setTimeout(() => location.reload(), 2000)
      </script>`,
  )
})
