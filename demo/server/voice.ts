import { type EndpointName, endpoints } from '@/data/endpoints'
import type { Endpoint } from '@/data/endpoints/define'
import { isRecord } from './checks'

const isAlwaysPlain = process.env.DEMO_VOICE === 'plain'

/** In the plain voice it says no more than any backend of the network does. `differs`: that would have told less. */
export const voice = { isPlain: isAlwaysPlain, differs: false }

export const speak = (isPlain = false) => Object.assign(voice, { isPlain: isPlain || isAlwaysPlain, differs: false })

/** The reasons that every backend names. */
const COMMON: unknown[] = ['ENGINE_MD_NOTFOUND', 'ENGINE_CROSSMD_NOTFOUND']

/** Lists that may also come as their only record, or as null. */
const LOOSE = new Set<EndpointName>(['checkPendingPayment'])

/** An answer as it leaves: what only this backend says stays out of the plain voice. */
export function inVoice(name: EndpointName | undefined, fields: unknown) {
  if (!name || !isRecord(fields)) return fields
  const { data } = fields
  const told = (less: unknown, differs = true) => {
    if (differs) voice.differs = true
    return voice.isPlain ? { ...fields, data: less } : fields
  }
  if (Array.isArray(data)) return LOOSE.has(name) && data.length < 2 ? told(data[0] ?? null, data.length === 1) : fields
  if (!isRecord(data) || !data.errorType || COMMON.includes(data.errorType)) return fields
  const { errorType, ...rest } = data
  const { no }: Endpoint = endpoints[name]
  return told(Object.keys(rest).length ? rest : undefined, errorType !== no)
}
