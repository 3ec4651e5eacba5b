import { errorTexts } from '@/data/popups'
import { isRefusedFor } from '@/data/request/errors'
import { rodanaRegex } from '@/helpers/validators'

export type TopupKind = 'pulsa' | 'emoney'

/** Which form a category of the catalogue wants; its name tells. */
export function topupKindOf(name = ''): TopupKind | undefined {
  if (/pulsa/i.test(name)) return 'pulsa'
  return /dompet/i.test(name) ? 'emoney' : undefined
}

/** The digits of what was typed or pasted: what is seen is also what is checked and sent. */
export const digitsOf = (text: string, most: number) => text.replace(rodanaRegex.onlyNumber_v2, '').slice(0, most)

/** Nobody is corrected in the middle of a number; after that the button must not stay grey without a word. */
export const isWritten = (phoneNumber: string) => phoneNumber.length >= 10

export const isUnknownNumber = (error: unknown) => isRefusedFor(error, 'NOT_FOUND')

export const lookupMessage = (error: unknown) =>
  isUnknownNumber(error) ? 'Nomor HP tidak ditemukan' : errorTexts(error).text

/** An unknown balance is the backend's to judge. */
export const isTooDear = (price: number, points?: number) => price > Number(points)
