import { randomStringAlphaNum } from './numbers'

type List<T> = readonly T[] | null | undefined

/** True only for a list with something in it. */
export function canRenderLoop(value: unknown): value is unknown[] {
  return Array.isArray(value) && value.length > 0
}

/** True for no value, an empty text or list, and a record without fields. */
export function isEmpty(value: unknown): boolean {
  if (value === null || value === undefined || value === '') return true
  if (Array.isArray(value)) return value.length === 0
  return Object.prototype.toString.call(value) === '[object Object]' && Object.keys(value as object).length === 0
}

/** A list as it is, one record as a list of one, anything else as an empty list. */
export function normalizeToArray<T>(value: readonly T[] | T | null | undefined): T[] {
  if (Array.isArray(value)) return value
  return typeof value === 'object' && value !== null ? [value as T] : []
}

export function getLastArray<T>(list: List<T>): T | undefined {
  return list?.[list.length - 1]
}

export function chunkArray<T>(list: List<T>, size: number): T[][] {
  const length = Math.max(1, Math.trunc(size) || 1)
  const pieces: T[][] = []
  for (let start = 0; start < (list?.length ?? 0); start += length)
    pieces.push(list?.slice(start, start + length) ?? [])
  return pieces
}

/** The whole numbers from the first to the last. */
export function createArray(first: number, last: number): number[] {
  return Array.from({ length: Math.max(0, last - first + 1) || 0 }, (_, index) => first + index)
}

export function insertArray<T>(list: List<T>, index: number, element: T): T[] {
  const copy = [...(list ?? [])]
  copy.splice(index, 0, element)
  return copy
}

export function updateArray<T extends { id?: unknown }>(list: List<T>, element: T): T[] {
  return (list ?? []).map((item) => (item.id === element.id ? element : item))
}

/** The list with an element, or all elements of a list, at its end. */
export function pushObj<T>(list: List<T>, added: T | readonly T[]): T[] {
  return [...(list ?? []), ...(Array.isArray(added) ? added : [added as T])]
}

export function removeArrayObjectById<T extends { id?: unknown }>(list: List<T>, ids: List<unknown>): T[] {
  return (list ?? []).filter((item) => !ids?.includes(item.id))
}

/** The elements whose field equals the filter field of one of the filter records. */
export function filterObjectArray<T extends object, F extends object>(
  list: List<T>,
  field: keyof T,
  filters: List<F>,
  filterField: keyof F,
): T[] {
  const wanted = new Set<unknown>(filters?.map((filter) => filter[filterField]))
  return (list ?? []).filter((item) => wanted.has(item[field]))
}

export function getDataFormObjectByKeyValue<T extends object>(
  list: List<T>,
  field: keyof T,
  value: unknown,
): T | undefined {
  return list?.find((item) => item[field] === value)
}

export function getValueByKeyInObject<T extends object, K extends keyof T>(list: List<T>, field: K): T[K][] {
  return (list ?? []).map((item) => item[field])
}

/** For each key, in the order of the keys, the first item whose field equals it. */
export function getItemsListByKey<T extends object>(items: List<T>, keys: List<unknown>, field: keyof T): T[] {
  return (keys ?? []).flatMap((key) => items?.find((item) => item[field] === key) ?? [])
}

/** The filled ones of numbered form fields: `battery_serial_id_1`, `battery_serial_id_2` and so on. */
export function valuesFromMultipleFields(values: Record<string, unknown> | null | undefined, prefix: string) {
  return Object.entries(values ?? {})
    .map(([fieldName, value]) => ({ fieldName, value, number: numberAfter(fieldName, prefix) }))
    .filter(({ value, number }) => number >= 0 && value)
    .sort((a, b) => a.number - b.number)
    .map(({ fieldName, value }) => ({ fieldName, value }))
}

const numberAfter = (fieldName: string, prefix: string) => {
  const rest = fieldName.startsWith(prefix) ? /^_?(\d*)$/.exec(fieldName.slice(prefix.length)) : null
  return rest ? Number(rest[1]) : -1
}

/** The value of a line of an installment's additional data. */
export function getJorfValueInObject(key: string, lines: List<{ key: string; value: string }>): string | undefined {
  return lines?.find((line) => line.key === key)?.value
}

export function getKeyByRandom(): string {
  return randomStringAlphaNum(12)
}

const SLOTS_IN_A_ROW = 3

/** Time slots in rows; the last row is filled up with hidden cells, so that all are equally wide. */
export function createTimeArr<T extends object>(slots: List<T>): (T | { hide: true })[][] {
  return chunkArray<T | { hide: true }>(slots, SLOTS_IN_A_ROW).map((row) => [
    ...row,
    ...Array.from({ length: SLOTS_IN_A_ROW - row.length }, () => ({ hide: true as const })),
  ])
}

/** The motorcycles to choose from for a booking, with a card for adding one at the end. */
export function motorListData<T extends object>(motors: List<T>): (T | { id: 'addMotor'; type: 'add' })[] | null {
  return motors ? [...motors, { id: 'addMotor', type: 'add' }] : null
}
