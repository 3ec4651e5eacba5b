import type { TradeInRecord } from '@/data/records/tradein'
import { cancelOrder } from '../activity/orders'
import { refuse } from '../server/define'
import { when } from '../server/happenings'
import { newId, part, state } from '../server/state'
import { numberOf } from '../world/days'
import { handOver } from '../world/garage'
import { type Model, motorPicture, type Paint } from '../world/models'
import type { Person } from '../world/people'
import { estimate, type Grade } from './value'

/** An old motorcycle that somebody wants to give in payment. */
export interface TradeIn {
  id: number
  number: string
  owner: number
  /** The motorcycle order that it pays for, also while that has not been placed. */
  order: number
  model: Model
  paint: Paint
  year: number
  mileage: number
  plate: string
  /** Where it is in its owner's garage: the plate may be corrected there. */
  motor?: number
  grade: Grade
  min: number
  max: number
  isEstimated: boolean
  /** "graded": by the app. "ordered": a mechanic is to look at it. */
  status: 'graded' | 'ordered' | 'offered' | 'agreed' | 'cancelled'
  offer?: number
  /** The dealer's next offer is the last one. */
  hasRefused?: boolean
  isFinal?: boolean
  reason?: string
}

declare module '../server/state' {
  interface State {
    tradeIns: TradeIn[]
  }
}

part('tradeIns', () => [])

const STATUS: Record<TradeIn['status'], string> = {
  graded: 'Menunggu Pemesanan',
  ordered: 'Menunggu Pemeriksaan Motor',
  offered: 'Menunggu Persetujuanmu',
  agreed: 'Tukar Tambah Disetujui',
  cancelled: 'Dibatalkan',
}

/** What a new motorcycle costs on top; unknown while the old one has no price. */
export const onTop = (price: number, { min, max, isEstimated }: TradeIn) =>
  isEstimated
    ? { additional_min_price: Math.max(0, price - max), additional_max_price: Math.max(0, price - min) }
    : { additional_min_price: null, additional_max_price: null }

export const tradeInRecord = (tradeIn: TradeIn, newPrice?: number): TradeInRecord => ({
  id: tradeIn.id,
  trade_in_number: tradeIn.number,
  motorcycle_transaction_id: tradeIn.order,
  grade: tradeIn.grade,
  motor_name: tradeIn.model.name,
  url_image: motorPicture(tradeIn.model, tradeIn.paint),
  year: tradeIn.year,
  mileage: tradeIn.mileage,
  min_price: tradeIn.isEstimated ? tradeIn.min : 0,
  max_price: tradeIn.isEstimated ? tradeIn.max : 0,
  is_minmax: tradeIn.isEstimated,
  ...(newPrice && onTop(newPrice, tradeIn)),
  status: tradeIn.status === 'agreed' ? 1 : 0,
  status_name: STATUS[tradeIn.status],
  reason: tradeIn.reason,
  final_price: tradeIn.status === 'offered' || tradeIn.status === 'agreed' ? tradeIn.offer : 0,
  is_final_offer: tradeIn.isFinal ? '1' : '0',
})

type Described = Pick<TradeIn, 'model' | 'paint' | 'year' | 'mileage' | 'plate' | 'grade'>

/** The last word on an old motorcycle counts, until a new one is ordered with it. */
export function gradeTradeIn(owner: number, described: Described, earlier?: TradeIn): TradeIn {
  const graded = { ...described, ...estimate(described), motor: motorWith(owner, described.plate)?.id }
  if (earlier?.status === 'graded') return Object.assign(earlier, graded)
  const { order = newId() } = earlier ?? {}
  const id = newId()
  const tradeIn: TradeIn = { id, number: `TI${numberOf(id)}`, owner, order, ...graded, status: 'graded' }
  state.tradeIns.unshift(tradeIn)
  return tradeIn
}

/** Of the person's own trade-ins the one that fits; nobody else's exists for them. */
export function ownTradeIn(person: Person, fits: (tradeIn: TradeIn) => boolean): TradeIn {
  const found = state.tradeIns.find((tradeIn) => tradeIn.owner === person.id && fits(tradeIn))
  if (!found) throw refuse('Data tukar tambah tidak ditemukan')
  return found
}

/** However somebody writes it. */
export const plainPlate = (plate: string) => plate.replace(/\W/g, '').toUpperCase()

/** The motorcycle in its owner's garage. */
export const motorWith = (person: number, plate: string) =>
  state.motors.find((motor) => motor.owner === person && plainPlate(motor.plate) === plate)

const oldOf = ({ motor, owner, plate }: TradeIn) =>
  state.motors.find(({ id }) => id === motor) ?? motorWith(owner, plate)

/** Nobody gives the same motorcycle away twice. */
export function refuseGiven(person: number, plate: string) {
  const isGiven = ({ owner, status }: TradeIn) => owner === person && status !== 'graded' && status !== 'cancelled'
  const plates = state.tradeIns.filter(isGiven).map((tradeIn) => plainPlate(oldOf(tradeIn)?.plate ?? tradeIn.plate))
  if (plates.includes(plainPlate(plate)))
    throw refuse('Motor ini sudah kamu pakai untuk tukar tambah. Cek di "Aktivitas", ya.', {
      title: 'Sedang Tukar Tambah',
    })
}

/** The new motorcycle is there, and the dealer takes the old one along. */
export function giveOld(tradeIn: TradeIn) {
  const old = oldOf(tradeIn)
  if (old) handOver(old)
}
// What somebody has given away pays for nothing.
when('ownerChanged', ({ id, owner }) => {
  for (const tradeIn of state.tradeIns)
    if (tradeIn.motor === id && tradeIn.owner !== owner && tradeIn.status === 'graded') tradeIn.status = 'cancelled'
})

export const orderOf = ({ order }: TradeIn) => state.orders.find(({ id }) => id === order)

/** Moves a trade-in on. The order that it pays for shows it as it is now. */
export function changeTradeIn(tradeIn: TradeIn, change: Partial<TradeIn>) {
  Object.assign(tradeIn, change)
  const order = orderOf(tradeIn)
  if (order) order.record.tradein = tradeInRecord(tradeIn)
}

export function cancelPurchase(tradeIn: TradeIn) {
  const order = orderOf(tradeIn)
  if (order) cancelOrder(order)
}
