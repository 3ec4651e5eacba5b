import { randomBytes } from 'node:crypto'
import { html, raw } from 'hono/html'
import type { homeEndpoints } from '@/data/endpoints/home'
import type { DealRecord } from '@/data/records/voucher'
import { formatDate } from '@/helpers/dates'
import { pointsText } from '@/helpers/numbers'
import { absoluteUrl, picture, withOrigin } from '../server/addresses'
import { byId, readJsonBody, required, text } from '../server/checks'
import { handlers, Refusal } from '../server/define'
import { page, pages } from '../server/pages'
import { createPrivateState } from '../server/state'
import { termsOf } from '../voucher/deals'
import { giveVoucher, type UserVoucher, usableVouchers } from '../voucher/userVouchers'
import { type Person, personByToken } from '../world/people'
import { availablePoints, spendPoints } from '../world/points'

const memory = createPrivateState({
  /** The user's session, by the code in the address of the page that was opened for it. */
  pageSessions: () => new Map<string, string>(),
  /** The vouchers that were given, by idempotency key. */
  givenVouchers: () => new Map<string, UserVoucher>(),
})

const newReward = (id: number, name: string, image: string, point: number) =>
  ({ id, name, image: picture(image), point, detail: termsOf(), redeem_type: 'code' }) satisfies DealRecord

const REWARDS = [
  newReward(801, 'Voucher Belanja Rp 100.000', 'voucher-shop', 2500),
  newReward(802, 'Tiket Nonton untuk Dua Orang', 'voucher-movie', 1800),
  newReward(803, 'Menginap Satu Malam', 'voucher-hotel', 9000),
]

/** Takes the points for a reward and gives its voucher, only once for each idempotency key. */
function exchange(person: Person, rewardId: unknown, key: string): UserVoucher {
  const reward = byId(REWARDS, rewardId, 'Hadiah tidak ditemukan')
  const givenVoucher = memory.givenVouchers.get(key)
  if (givenVoucher) return givenVoucher
  spendPoints(person.id, reward.point, `Tukar ${reward.name}`)
  const voucher = giveVoucher(person, reward)
  memory.givenVouchers.set(key, voucher)
  return voucher
}

const STYLE = `
  body { background: #f5f4f9 }
  .card { padding: 0; overflow: hidden; background: #fff; box-shadow: 0 4px 16px rgba(4, 8, 16, .06) }
  .card img { display: block; width: 100%; aspect-ratio: 2; object-fit: cover }
  .card h2 { margin: 12px 16px 0; color: #444 }
  .card div { display: flex; align-items: center; justify-content: space-between; padding: 8px 16px 16px }
  .card button { width: auto; min-width: 120px; min-height: 44px }
  button:disabled { color: #606267; background: #e5e5e5 }
  [hidden] { display: none }
  dialog { width: calc(100% - 48px); max-width: 340px; color: inherit; padding: 24px; border: 0; border-radius: 16px; text-align: center }
  dialog::backdrop { background: rgba(0, 0, 0, .5) }
  dialog h2 { margin: 0 0 8px; font-size: 18px; color: #444 }
  dialog p { margin-bottom: 16px }
`

const SCRIPT = `
  const dialog = document.querySelector('dialog')
  const [title, message, confirmButton, closeButton] = dialog.children
  const rewardButtons = document.querySelectorAll('[data-reward]')
  const inPoints = (value) => value.toLocaleString('id-ID') + ' poin'
  // An idempotency key for each reward, until it was given: a retry after a lost answer must not cost points again.
  const keys = {}
  let chosen

  const showBalance = (balance) => {
    document.getElementById('balance').textContent = inPoints(balance)
    for (const button of rewardButtons) {
      const missing = button.dataset.points - balance
      button.disabled = missing > 0
      button.textContent = missing > 0 ? 'Kurang ' + inPoints(missing) : 'Tukar'
    }
  }
  const show = (newTitle, newMessage, confirmText = '') => {
    title.textContent = newTitle
    message.textContent = newMessage
    confirmButton.textContent = confirmText
    confirmButton.hidden = !confirmText
    closeButton.textContent = confirmText ? 'Batal' : 'Tutup'
    confirmButton.disabled = closeButton.disabled = false
    if (!dialog.open) dialog.showModal()
  }
  for (const button of rewardButtons)
    button.onclick = () => {
      chosen = button.dataset
      keys[chosen.reward] ??= String(Math.random())
      // An exchange whose answer got lost may have been made before the page was opened again.
      const owned = Number(chosen.owned) ? ' Kamu sudah punya ' + chosen.owned + ' di Voucher Saya.' : ''
      show('Tukar ' + inPoints(Number(chosen.points)) + '?', chosen.name + '.' + owned, 'Ya, Tukar')
    }
  confirmButton.onclick = async () => {
    confirmButton.disabled = closeButton.disabled = true
    try {
      const { reward } = chosen
      const body = JSON.stringify({ code, reward, key: keys[reward] })
      const signal = AbortSignal.timeout(20000)
      const answer = await fetch('/pages/special-rewards', { method: 'POST', body, signal })
      const result = await answer.json()
      if (answer.ok) {
        delete keys[reward]
        chosen.owned++
      }
      if ('balance' in result) showBalance(result.balance)
      show(result.title, result.message)
    } catch {
      show('Belum Ada Jawaban', 'Periksa koneksi internet kamu, lalu coba lagi. Poin hanya dipotong satu kali.', 'Coba Lagi')
    }
  }
  closeButton.onclick = () => dialog.close()
  showBalance(balance)
`

const SESSION_OVER = {
  title: 'Sesi Sudah Berakhir',
  message: 'Masuk lagi ke aplikasi, lalu buka halaman ini dari sana.',
}

/** The partner's own shop of rewards, which the app embeds. */
pages.get('/special-rewards', (c) => {
  const code = c.req.query('code') ?? ''
  const person = personByToken(memory.pageSessions.get(code))
  if (!person) return page(c, SESSION_OVER.title, html`<p>${SESSION_OVER.message}</p>`)
  const ownedCount = (rewardId: number) =>
    usableVouchers(person).filter(({ content }) => content.id === rewardId).length
  return page(
    c,
    'Special Rewards',
    html`<style>
        ${raw(STYLE)}
      </style>
      <p>Tukar Kirava Poin dengan hadiah dari mitra kami. Kamu punya <b id="balance"></b>.</p>
      ${REWARDS.map(
        ({ id, name, image, point }) =>
          html`<section class="card">
            <img src="${withOrigin(image, '')}" alt="" />
            <h2>${name}</h2>
            <div>
              ${pointsText(point)}
              <button
                data-reward="${id}"
                data-name="${name}"
                data-points="${point}"
                data-owned="${ownedCount(id)}"
              ></button>
            </div>
          </section>`,
      )}
      <dialog>
        <h2></h2>
        <p role="alert"></p>
        <button></button>
        <button class="quiet"></button>
      </dialog>
      <script>
        const code = '${code}', balance = ${availablePoints(person.id)}
        ${raw(SCRIPT)}
      </script>`,
  )
})

pages.post('/special-rewards', async (c) => {
  const { code, reward, key } = await readJsonBody(c)
  const person = personByToken(memory.pageSessions.get(text(code)))
  if (!person) return c.json(SESSION_OVER, 401)
  try {
    const { content, until } = exchange(person, reward, `${person.id} ${required(key, 'kode')}`)
    const message = `${content.name} ada di Voucher Saya, dan berlaku sampai ${formatDate(until, 'D MMMM YYYY')}.`
    return c.json({ title: 'Berhasil Ditukar', message, balance: availablePoints(person.id) })
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    return c.json({ title: 'Belum Bisa Ditukar', message: error.message, balance: availablePoints(person.id) }, 400)
  }
})

export const partnerRewardHandlers = handlers<typeof homeEndpoints>()({
  getWebViewTada: ({ session }) => {
    const code = randomBytes(24).toString('hex')
    memory.pageSessions.set(code, session.token)
    return { raw_pure: { url: absoluteUrl(`/pages/special-rewards?code=${code}`) } }
  },
})
