import { nowInWib } from '@/helpers/dates'
/** A piece of text that the camera recognised, with its place on the view. */
export interface OcrTextBlock {
  type: string
  value: string
  bounds: { origin: { x: number; y: number } }
}

export interface KtpOcrResult {
  all: string
  province: string | null
  city: string | null
  district: null
  sub_district: null
  address: string | null
  nik_inner: string | null
  name: string | null
  job_status: null
  gender: 'f' | 'm'
  place_of_birth: string | null
  birth_date: string | null
}

const LINE_BREAK = /\r?\n/

/** Corrects letters in the identity number that the text recognition has misread. */
export function cleaningNikNumber(text: string): string {
  const misread: Record<string, string> = { L: '1', l: '1', '?': '7', B: '8' }
  return text.replace(/\D/g, (letter) => misread[letter] ?? '0')
}

/** Returns the blocks inside the card's text area, in reading order. */
function readingOrder(blocks: OcrTextBlock[]): OcrTextBlock[] {
  const left = Math.round(blocks.find(({ value }) => value === 'NIK')?.bounds.origin.x ?? 0)
  const top = Math.round(blocks.find(({ value }) => value.includes('PROVINSI'))?.bounds.origin.y ?? 0)
  const isInsideCard = ({ bounds: { origin } }: OcrTextBlock) =>
    !left || !top || (origin.x > left - 2 && origin.y > top - 2)
  return blocks
    .filter((block) => block.type === 'block' && isInsideCard(block))
    .sort(({ bounds: { origin: a } }, { bounds: { origin: b } }) => a.y - b.y || a.x - b.x)
}

/**
 * Whether the line has a date with other text before it. On the first line, that text must contain a letter or a space
 * before its last character.
 */
function endsInDate(line: string, isFirst = true): boolean {
  const textBefore = /^.*(?=\d{2}-\d{2}-\d{2})/.exec(line)?.[0] ?? ''
  return isFirst ? /[a-z\s]/i.test(textBefore.slice(0, -1)) : textBefore !== ''
}

/**
 * Returns the date of birth as year-month-day. Older cards leave out the century, which follows from the owner's
 * minimum age of 17.
 */
function readBirthDate(text: string | undefined): string | null {
  const [, day, month, year] = /^(\d{2})-(\d{2})-(\d{4}|\d{2})(?!\d)/.exec(text ?? '') ?? []
  if (!year) return null
  const century = 2000 + Number(year) <= nowInWib().getFullYear() - 16 ? '20' : '19'
  return `${year.length === 4 ? year : century + year}-${month}-${day}`
}

function readBirth(values: string[]) {
  const block = values.find((value) => value.split(LINE_BREAK).some((line, index) => endsInDate(line, index === 0)))
  const lines = block?.replace(':', '').replace(': ', ':').split(LINE_BREAK)
  const line = lines?.find((text) => endsInDate(text))
  if (!line) return { place_of_birth: null, birth_date: null }
  const [place, date] = line.replace(/^ /, '').replace(': ', '').replace(':', '').split(/\s+/)
  return { place_of_birth: place?.replace(',', '').replace('.', '') || null, birth_date: readBirthDate(date) }
}

function readName(value: string | undefined): string | null {
  const text = (value ?? '').replace(':', '').replace(';', '').replace(LINE_BREAK, '')
  return /^[a-zA-Z\s]+$/.test(text) && !/PROVINSI|KOTA|Tempat|NIK/.test(text) ? text : null
}

/** Reads the fields of an Indonesian identity card out of the texts of one camera frame. */
export default function orcFinder(blocks: OcrTextBlock[]): KtpOcrResult {
  const values = readingOrder(blocks).map(({ value }) => value)

  const nikIndex = values.findIndex((value) => value.includes('NIK'))
  const nikText = nikIndex < 0 ? undefined : values[nikIndex + 1]
  const nik = cleaningNikNumber((nikText ?? '').replace(' ', '').replace(':', '').replace(': ', ''))
  const hasNik = Boolean(nikText) && nik.length === 16

  const afterNik = values[nikIndex + 2] === 'Nama' ? values[nikIndex + 3] : values[nikIndex + 2]
  const nameIndex = values.indexOf('Nama')
  const name = (hasNik ? readName(afterNik) : null) ?? (nameIndex < 0 ? null : readName(values[nameIndex + 1]))

  const region = values.find((value) => /^PROVINSI\s[A-Z]/.test(value))?.split(LINE_BREAK)
  const address = values.find((value) => value.startsWith('JL') && /NO\..\d/.test(value.slice(3)))

  return {
    all: values.join('\n'),
    province: region?.[0] ?? null,
    city: region?.[1] ?? null,
    district: null,
    sub_district: null,
    address: address?.split(LINE_BREAK)[0] ?? null,
    nik_inner: hasNik ? nik : null,
    name,
    job_status: null,
    gender: values.some((value) => /PEREMP?UAN/.test(value)) ? 'f' : 'm',
    ...readBirth(values),
  }
}
