import { type EndpointName, endpoints } from '@/data/endpoints'

export type Item = Record<string, unknown>

/** The choices that a caller gave as a list or as its JSON text; none when it is neither. */
export function readItems(items: unknown): Item[] {
  if (typeof items !== 'string') return Array.isArray(items) ? items : []
  try {
    return readItems(JSON.parse(items) as unknown[])
  } catch {
    return []
  }
}

/** More than are seen at a glance: these are worth searching. */
export const isMuch = (items: Item[]) => items.length > 10

export const textOf = (item: Item, key: string): string => String(item[key] ?? '').trim()

/** Only what reads: a page that was opened with a name must not be able to change anything. */
export const readingOperation = (name?: string): EndpointName | undefined =>
  name && Object.hasOwn(endpoints, name) && endpoints[name as EndpointName].verb === 'get'
    ? (name as EndpointName)
    : undefined

/** An address leads to a place when it has the same origin, and its path begins there. */
export function leadsTo(address: string, place: string): boolean {
  try {
    const [here, there] = [new URL(address), new URL(place)]
    const path = there.pathname.replace(/\/$/, '')
    return here.origin === there.origin && `${here.pathname}/`.startsWith(`${path}/`)
  } catch {
    return false
  }
}
