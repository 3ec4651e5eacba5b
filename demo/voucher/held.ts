import { randomBytes } from 'node:crypto'
import type { DealRecord, VoucherQuestion, VoucherRecord } from '@/data/records/voucher'
import { voucherStatus } from '@/helpers/codes'
import type { VoucherType } from '@/helpers/enums'
import { holdsPlace } from '../homecoming/orders'
import { ownAddress } from '../server/addresses'
import { byId, isRecord, text } from '../server/checks'
import { clock } from '../server/clock'
import { allowIn, refuse } from '../server/define'
import { newId, part, scenario, state } from '../server/state'
import { dayIn, stillGood } from '../world/days'
import { PEOPLE, type Person } from '../world/people'
import { type Deal, dealById, dealRecord } from './deals'

/** A voucher in somebody's hands. */
export interface HeldVoucher {
  id: number
  person: number
  content: DealRecord
  /** The order that it serves. */
  serves?: VoucherType
  /** Good for this motorcycle only. */
  engine?: string
  /** Stands for this free-service coupon. */
  coupon?: string
  code: string
  until: string
  usedAt?: string
  /** Used by showing its code, which may be wanted again. One that an order took has no code left to show. */
  isShown?: boolean
  /** Taken back, for example because its order was cancelled. */
  forfeited?: boolean
}

declare module '../server/state' {
  interface State {
    vouchers: HeldVoucher[]
    /** An order that could use a voucher gets one by itself. */
    appliesVouchers: boolean
  }
}

const newCode = () => randomBytes(5).toString('hex').toUpperCase()

const held = (person: number, content: DealRecord, more: Partial<HeldVoucher> = {}): HeldVoucher => ({
  id: newId(),
  person,
  content,
  code: newCode(),
  until: content.expiry_date ?? dayIn(60),
  ...more,
})

/** Ids that tests may refer to. */
export const VOUCHERS = { budisOil: 4101, budisService: 4102, budisWash: 4103, budisCoffee: 4106 } as const

part('vouchers', () => {
  const of = (person: number, dealId: number, more?: Partial<HeldVoucher>) => {
    const deal = dealById(dealId) as Deal
    return held(person, dealRecord(deal), { serves: deal.serves, ...more })
  }
  const { budi, sari } = PEOPLE
  const coupon = { ...dealRecord(dealById(101) as Deal), name: 'Oli Gratis untuk Servis Gratis' }
  return [
    of(budi, 101, { id: VOUCHERS.budisOil, until: dayIn(11) }),
    of(budi, 102, { id: VOUCHERS.budisService, until: dayIn(24) }),
    of(budi, 103, { id: VOUCHERS.budisWash, until: dayIn(41), engine: 'AR16E1000101' }),
    held(budi, coupon, { serves: 'H2', coupon: 'KPB4', engine: 'AR16E1000101', until: dayIn(55) }),
    of(budi, 104, { until: dayIn(30) }),
    of(budi, 105, { until: dayIn(62) }),
    of(budi, 106, { until: dayIn(80) }),
    of(budi, 201, { id: VOUCHERS.budisCoffee, until: dayIn(6) }),
    of(budi, 301, { until: dayIn(18) }),
    of(budi, 304, { until: dayIn(45) }),
    of(budi, 401, { until: dayIn(33) }),
    of(budi, 207, { usedAt: dayIn(-9), isShown: true }),
    of(budi, 101, { usedAt: dayIn(-12) }),
    of(budi, 902, { usedAt: dayIn(-40) }),
    of(budi, 303, { until: dayIn(-15) }),
    of(budi, 103, { until: dayIn(-70), forfeited: true }),
    of(sari, 201, { until: dayIn(14) }),
  ]
})

part('appliesVouchers', () => false)

scenario('vouchers-applied', 'An order that could use a voucher gets one by itself', (world) => {
  world.appliesVouchers = true
})

scenario('no-vouchers', 'Nobody holds a voucher, and the catalogue is empty', (world) => {
  world.vouchers = []
  for (const deal of world.deals) deal.days = -1
})

/** What comes with a ticket home is shown as long as that can be paid, and good once it is. */
const ticketOf = ({ id }: HeldVoucher) => state.homecomingOrders.find(({ voucher }) => voucher === id)
function isPromised(voucher: HeldVoucher) {
  const ticket = ticketOf(voucher)
  return ticket && !ticket.paidAt
}

const statusOf = (voucher: HeldVoucher) => {
  const { usedAt, forfeited, until } = voucher
  const ticket = ticketOf(voucher)
  if (usedAt) return voucherStatus.SUDAH_DIGUNAKAN
  if (forfeited || (ticket && !holdsPlace(ticket))) return voucherStatus.HANGUS
  return until < dayIn(0) ? voucherStatus.KADALUARSA : voucherStatus.BELUM_DIGUNAKAN
}

const STATUS = ['Belum Digunakan', 'Sudah Digunakan', 'Kadaluarsa', 'Hangus']

export function voucherRecord(voucher: HeldVoucher): VoucherRecord {
  const { id, content, serves, code, until, usedAt, isShown, engine, coupon } = voucher
  const isScanned = content.redeem_type === 'qr'
  return {
    id,
    inventory_id: id,
    title: content.name,
    type: serves?.toLowerCase() ?? 'general',
    status: STATUS[statusOf(voucher)],
    status_voucher: statusOf(voucher),
    used_at: usedAt ?? null,
    expired_at: until,
    engine_number: engine ?? null,
    qr_code: isScanned ? `VOUCHER-${code}` : null,
    qr_string: isScanned ? code : null,
    flag_kpb: coupon ?? null,
    voucher: {
      code: isScanned || content.redeem_type === 'link' || (usedAt && !isShown) ? null : code,
      link: content.redeem_type === 'link' ? ownAddress(`/pages/voucher/${code}`) : null,
    },
    // An order names its vouchers by their code.
    deal: { data: { ...content, code, expiry_date: until } },
  }
}

const isOpen = (voucher: HeldVoucher) => statusOf(voucher) === voucherStatus.BELUM_DIGUNAKAN

/** What is good for one motorcycle only belongs to whoever has that, until it is used. */
function holderOf(voucher: HeldVoucher) {
  const motor = isOpen(voucher) && state.motors.find(({ sale }) => sale && sale.engine === voucher.engine)
  return motor ? motor.owner : voucher.person
}
const vouchersOf = ({ id }: Person) => state.vouchers.filter((voucher) => holderOf(voucher) === id)

/** The soonest to lapse first. */
const shownVouchers = (person: Person) =>
  vouchersOf(person)
    .filter(isOpen)
    .sort((one, other) => (one.until < other.until ? -1 : 1))

/** What the person can still use. */
export const openVouchers = (person: Person) => shownVouchers(person).filter((voucher) => !isPromised(voucher))

/** What was used or has lapsed, the latest first. */
export const pastVouchers = (person: Person) =>
  vouchersOf(person)
    .filter((voucher) => !isOpen(voucher))
    .sort((one, other) => ((one.usedAt ?? one.until) > (other.usedAt ?? other.until) ? -1 : 1))

/** Those that an order could use; without an order, all. */
export function fittingVouchers(person: Person, { type, data }: VoucherQuestion = {}) {
  const order = text(type).toUpperCase()
  const { engine_number, purchase_date, booking_id } = isRecord(data) ? data : {}
  const engine = text(engine_number)
  const day = text(purchase_date) || (state.bookings.find(({ id }) => id === booking_id)?.day ?? '')
  if (!order) return shownVouchers(person)
  return openVouchers(person).filter(
    ({ serves, engine: only, until }) => serves === order && (!only || !engine || only === engine) && until >= day,
  )
}

/** The one that is put on an order by itself: the most valuable that the order is worth. Services don't tell theirs. */
export function appliedVoucher(person: Person, question: VoucherQuestion): VoucherRecord | null {
  if (!state.appliesVouchers) return null
  const told = isRecord(question.data) ? question.data.total_price : undefined
  const total = told === undefined ? Number.POSITIVE_INFINITY : Number(told) || 0
  const worth = ({ content }: HeldVoucher) => Number(content.discount_type === 'percent' ? 0 : content.price) || 0
  const [best] = fittingVouchers(person, question)
    .filter((voucher) => worth(voucher) > 0 && worth(voucher) <= total)
    .sort((one, other) => worth(other) - worth(one))
  return best ? voucherRecord(best) : null
}

/** The person's own voucher, still good. Anybody else's doesn't exist for them. */
export function ownVoucher(person: Person, id: unknown): HeldVoucher {
  const found = byId(vouchersOf(person), id, 'Voucher tidak ditemukan')
  allowIn(statusOf(found), {
    [voucherStatus.BELUM_DIGUNAKAN]: null,
    [voucherStatus.SUDAH_DIGUNAKAN]: 'Voucher ini sudah kamu gunakan',
    [voucherStatus.KADALUARSA]: 'Masa berlaku voucher ini sudah berakhir',
    [voucherStatus.HANGUS]: 'Voucher ini sudah hangus',
  })
  if (isPromised(found)) throw refuse('Voucher ini bisa digunakan setelah tiketmu dibayar')
  return found
}

export function spendVoucher(voucher: HeldVoucher, isShown = false) {
  Object.assign(voucher, { person: holderOf(voucher), usedAt: clock.stamp(), isShown })
}

/** What it was to pay for has come to nothing; `isRefused` by the other side. */
export function returnVoucher(voucher: HeldVoucher, isRefused: boolean) {
  voucher.usedAt = undefined
  if (isRefused) voucher.until = stillGood(voucher.until)
}

export function giveVoucher(person: Person, content: DealRecord, more: Partial<HeldVoucher> = {}): HeldVoucher {
  const voucher = held(person.id, content, more)
  state.vouchers.unshift(voucher)
  return voucher
}

/** Deals that are given as presents, too. */
export const GIFTS = { oil: 101, service: 102, wash: 103 } as const

/** A deal as a present. It is good for as long as a new one, also when the catalogue no longer has it. */
export function giveDeal(person: Person, id: unknown, more: Partial<HeldVoucher> = {}) {
  const deal = dealById(id)
  return deal && giveVoucher(person, { ...dealRecord(deal), expiry_date: undefined }, { serves: deal.serves, ...more })
}
