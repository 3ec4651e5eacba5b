import { type EndpointName, endpoints } from '@/data/endpoints'
import type { Endpoint } from '@/data/endpoints/define'
import { isEmpty } from '@/helpers/lists'
import { type Fields, isRecord } from './checks'
import { state } from './state'

const isAlwaysPlain = process.env.DEMO_VOICE === 'plain'

/**
 * In the plain voice it says no more than any backend of the network does, and that in other words. `differs`: it would
 * have given fewer reasons.
 */
export const voice = { isPlain: isAlwaysPlain, differs: false }

export const speak = (isPlain = false) => Object.assign(voice, { isPlain: isPlain || isAlwaysPlain, differs: false })

/** The reasons that every backend names. */
const COMMON: unknown[] = ['ENGINE_MD_NOTFOUND', 'ENGINE_CROSSMD_NOTFOUND']

const NO = { status: 0, message: 'Tidak ada', data: undefined }

/** How others say that there is nothing. */
const NOTHING: Partial<Record<EndpointName, Fields>> = {
  checkPendingPayment: { data: null },
  creditSimulationPricing: NO,
  getBookingDetailProcess: NO,
  getEmergencyBooking: { data: {} },
  getUpcomingBooking: { ...NO, message: 'Booking not found' },
  kpbCheck: NO,
}

/** What others leave out of a yes, as nobody has promised it: the whole record, or some of its fields. */
const UNSAID: Partial<Record<EndpointName, 'all' | string[]>> = {
  addWishlist: 'all',
  cancelOrderMBBV: 'all',
  generateQrEventTestRide: 'all',
  getMotorCatalogDetail: ['variant_id'],
  postOrderEvent: ['ticket', 'visitors'],
  postRegisterVisitorEvent: 'all',
  registerMotorMBBV: 'all',
  registerPassengerMBBV: 'all',
  saveEventRegisteredTestRide: 'all',
  setWantVoucherMBBV: 'all',
  updateEventAddMotorTestRide: 'all',
  updateProfileFormV3: 'all',
}

/** An answer as it leaves, without what its operation need not say. */
function brief(name: EndpointName, { data, ...fields }: Fields): Fields {
  if (isEmpty(data) && NOTHING[name]) return { ...fields, ...NOTHING[name] }
  const unsaid = UNSAID[name]
  if (unsaid === 'all') return fields
  // Of a list, its only record may come alone.
  if (name === 'checkPendingPayment' && Array.isArray(data) && data.length === 1) return { ...fields, data: data[0] }
  if (!unsaid || !isRecord(data)) return { ...fields, data }
  return { ...fields, data: Object.fromEntries(Object.entries(data).filter(([field]) => !unsaid.includes(field))) }
}

/** A refusal without its reason, where only this backend names one. */
function withoutReason(name: EndpointName, fields: Fields): Fields {
  const { data } = fields
  if (!isRecord(data) || !data.errorType || COMMON.includes(data.errorType)) return fields
  const { errorType, ...rest } = data
  const { no }: Endpoint = endpoints[name]
  if (errorType !== no) voice.differs = true
  return { ...fields, data: isEmpty(rest) ? undefined : rest }
}

const isId = /(^|_)ids?$/
const withTextIds = (key: string, value: unknown) =>
  isId.test(key) && typeof value === 'number' ? String(value) : value

/** An answer as it leaves. In the plain voice ids are text in some answers, and numbers in others. */
export function inVoice(name: EndpointName | undefined, fields: unknown): string {
  if (!name || !isRecord(fields)) return JSON.stringify(fields)
  const plain = fields.status === 1 ? brief(name, fields) : withoutReason(name, fields)
  if (!voice.isPlain) return JSON.stringify(fields)
  const { msg, ...rest } = plain
  const isInText = (name.length + state.scenario.length) % 2 === 1
  return JSON.stringify({ message: msg, ...rest }, isInText ? withTextIds : undefined)
}
