import { createHash } from 'node:crypto'
import type { accountEndpoints } from '@/data/endpoints/account'
import { isRecord, text } from '../server/checks'
import { clock, MINUTE } from '../server/clock'
import { handlers, refuse } from '../server/define'
import { hints } from '../server/hints'
import { part, state } from '../server/state'
import { ownMotor } from '../world/garage'
import { WORKSHOPS } from '../world/network'
import type { Person } from '../world/people'
import { ownVoucher, spendVoucher } from './held'

interface Misses {
  wrong: number
  until: number
}

declare module '../server/state' {
  interface State {
    /** Wrong workshop codes, by person. */
    workshopMisses: Map<number, Misses>
  }
}

part('workshopMisses', () => new Map())

const MAX_WRONG = 5
const LOCK = 10 * MINUTE

/** The code that a workshop's staff tell whoever uses a voucher there. */
const staffCode = (dealerCode: string) =>
  String((createHash('sha256').update(dealerCode).digest().readUInt32BE() % 90_000) + 10_000)

hints('Workshop codes, to use a service voucher', () =>
  WORKSHOPS.slice(0, 5).map(({ code, name }) => ({ value: staffCode(code), about: name })),
)

/** Five digits are soon guessed: after a few wrong ones there is a pause. */
function checkStaffCode({ id }: Person, given: unknown) {
  const misses = state.workshopMisses.get(id) ?? { wrong: 0, until: 0 }
  if (misses.until > clock.now()) throw refuse('Terlalu banyak percobaan. Coba lagi dalam 10 menit.')
  const code = text(given)
  if (WORKSHOPS.some((workshop) => staffCode(workshop.code) === code)) return state.workshopMisses.delete(id)
  const wrong = misses.until ? 1 : misses.wrong + 1
  state.workshopMisses.set(id, { wrong, until: wrong >= MAX_WRONG ? clock.now() + LOCK : 0 })
  throw refuse('Kode Torve salah')
}

export const workshopHandlers = handlers<typeof accountEndpoints>()({
  redeemVerify: ({ user, body }) => {
    const voucher = ownVoucher(user, body.inventory_id)
    if (voucher.content.type !== 'torve') throw refuse('Voucher ini tidak berlaku di Torve')
    if (isRecord(body.motorcycle)) {
      const { engine } = ownMotor(user, { id: body.motorcycle.id })
      if (voucher.engine && voucher.engine !== engine)
        throw refuse(`Voucher hanya berlaku untuk nomor mesin ${voucher.engine}`)
    } else if (voucher.engine) throw refuse('Pilih motor terlebih dahulu')
    checkStaffCode(user, body.torve_code)
    spendVoucher(voucher)
    return null
  },
})
