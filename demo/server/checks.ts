import { refuse } from './define'

export type Fields = Record<string, unknown>

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** The records in what was sent, be it one or a list. */
export const listOf = (value: unknown): Fields[] => (Array.isArray(value) ? value : [value]).filter(isRecord)

/** What a page or an outside service is sent as JSON; nothing where it is none. */
export async function fieldsOf({ req }: { req: { json: () => Promise<unknown> } }): Promise<Fields> {
  const body = await req.json().catch(() => undefined)
  return isRecord(body) ? body : {}
}

/** What arrives from outside is read through these: each gives a clean value or refuses with the person's own words. */

export const text = (value: unknown, max = 200): string =>
  (typeof value === 'string' || typeof value === 'number' ? String(value) : '').trim().slice(0, max)

/** Whether a text holds every word that somebody looks for, in whatever order. Who looks for nothing finds everything. */
export function hasWords(found: string, wanted: unknown): boolean {
  const searched = found.toLowerCase()
  return text(wanted)
    .toLowerCase()
    .split(/\s+/)
    .every((word) => searched.includes(word))
}

export function required(value: unknown, label: string, max?: number): string {
  const given = text(value, max)
  if (!given) throw refuse(`Masukkan ${label}`)
  return given
}

/** What is named by its id, among a person's own if there is an owner: nobody else's exists for them. */
export function byId<Thing extends { id?: unknown; person?: number }>(
  things: readonly Thing[],
  id: unknown,
  missing: string,
  owner?: { id: number },
): Thing {
  const thing = things.find((known) => Number(known.id) === Number(id) && (!owner || known.person === owner.id))
  if (!thing) throw refuse(missing)
  return thing
}

/** The asked part of a long list. */
export function pageOf<Row>(rows: Row[], { page, limit }: { page?: unknown; limit?: unknown }, usual = 10): Row[] {
  const size = Math.min(50, Math.max(1, Number(limit) || usual))
  const start = (Math.max(1, Number(page) || 1) - 1) * size
  return rows.slice(start, start + size)
}

export const isOn = (value: unknown) => value === true || value === 1 || value === '1' || value === 'true'

export const isEmail = (value: string) => /^[\w.%+-]{1,64}@[a-z\d.-]{1,190}\.[a-z]{2,}$/i.test(value)

/** Indonesian mobile numbers in one form, "08...": "+62 812-..." and "62812..." are the same number. */
export const phone = (value: unknown): string => text(value, 30).replace(/[^\d]/g, '').replace(/^62/, '0')

export const isPhone = (value: string) => /^08\d{8,13}$/.test(value)
