import type { MbbvPassenger } from '@/data/records/homecoming'
import type { ProfileFormItem, ProfileOption } from '@/data/records/profile/profileForm'
import { formatDate, isDateAvaliable } from '@/helpers/dates'
import type { PassengerFormParams, PassengerValues } from '../params'

export const passengerType = { P1: 'P1', P2: 'P2' } as const
export type PassengerType = (typeof passengerType)[keyof typeof passengerType]

/** Genders and occupations, as the profile's own form offers them. */
export interface PassengerChoices {
  genders: ProfileOption[]
  occupations: ProfileOption[]
}

export function choicesOf(form: ProfileFormItem[] = []): PassengerChoices {
  const optionsOf = (name: string) => {
    const value = form.find(({ param }) => param === `${name}_code` || param === name)?.value
    return Array.isArray(value) ? value : []
  }
  return { genders: optionsOf('gender'), occupations: optionsOf('occupation') }
}

const nameOf = (options: ProfileOption[], code?: string | null) => options.find((known) => known.code === code)?.name
/** Cards are printed in capitals. What is no choice of the form can't be kept. */
const choiceOf = (options: ProfileOption[], text?: string) =>
  options.find(({ name }) => name.toLowerCase() === text?.toLowerCase())?.name
const codeOf = (options: ProfileOption[], name: string) => options.find((known) => known.name === name)?.code ?? ''

/** A second passenger without an identity card is a child. */
export const isChildPassenger = (passenger?: MbbvPassenger) => Boolean(passenger?.name) && !passenger?.ktp_number

/** What the form is called in `entered`: an adult's data are no child's. */
export const nameOfForm = (title: string, isChild = false) => (isChild ? `${title}, anak` : title)

/** What the form starts with: a registered passenger, or what could be read on a card. */
export function valuesOf(
  given: PassengerFormParams['formData'] = {},
  { genders, occupations }: PassengerChoices,
): PassengerValues {
  return {
    name: given.name ?? '',
    address: given.address ?? '',
    phone_number: given.phone_number ?? '',
    birthplace: given.birthplace ?? '',
    birthdate: given.birthdate ?? '',
    gender: choiceOf(genders, given.gender) ?? nameOf(genders, given.gender_type) ?? '',
    occupation: choiceOf(occupations, given.occupation) ?? nameOf(occupations, given.occupation_id) ?? '',
    ktp_number: given.ktp_number ?? '',
    sim_number: given.sim_number ?? '',
    sim_period: given.sim_period ?? '',
    email: given.email ?? '',
  }
}

/** The form's values as the backend takes them; what a kind of passenger isn't asked for stays away. */
export function passengerOf(
  values: PassengerValues,
  { genders, occupations }: PassengerChoices,
  { pType, isChild }: { pType: PassengerType; isChild: boolean },
): MbbvPassenger {
  const { gender, occupation, ktp_number, sim_number, sim_period, ...person } = values
  const passenger = { ...person, name: person.name.trim(), gender_type: codeOf(genders, gender) }
  if (pType === passengerType.P1)
    return { ...passenger, ktp_number, sim_number, sim_period, occupation_id: codeOf(occupations, occupation) }
  return isChild ? passenger : { ...passenger, ktp_number }
}

const dateText = (date: string | undefined, pattern: string) => (isDateAvaliable(date) ? formatDate(date, pattern) : '')

/** All that is registered of a passenger, to read. */
export function passengerDetail(passenger: MbbvPassenger = {}, number: number, genders: ProfileOption[]) {
  const isFirst = number === 1
  const rows: [string, string | undefined, boolean?][] = [
    ['Alamat', passenger.address],
    ['Nomor Telepon / Handphone', passenger.phone_number],
    ['Tempat Lahir', passenger.birthplace],
    ['Tanggal Lahir', dateText(passenger.birthdate, 'DD MMMM YYYY')],
    ['Jenis Kelamin', nameOf(genders, passenger.gender_type) ?? passenger.gender_type],
    ['Nomor KTP', passenger.ktp_number, isFirst || Boolean(passenger.ktp_number)],
    ['Nomor SIM', passenger.sim_number, isFirst],
    ['Masa Berlaku SIM', dateText(passenger.sim_period, 'dddd, DD MMMM YYYY'), isFirst],
    ['Email', passenger.email],
  ]
  return {
    title: `Penumpang ${number}`,
    passengerName: passenger.name || '-',
    datas: rows.filter(([, , isAsked = true]) => isAsked).map(([label, value]) => ({ label, value: value || '-' })),
  }
}

/** Who travels, as the price panel tells it. */
export const travellersText = (second?: MbbvPassenger) => {
  if (!second?.name) return ['Dewasa (x1)']
  return isChildPassenger(second) ? ['Dewasa (x1)', 'Anak (x1)'] : ['Dewasa (x2)']
}

const AGAIN = 'hanya berlaku sekali untuk pembelian tiket mudik.'

/** Which of the passenger's data somebody else's ticket has. Whole words count: "maksimal" is no driving licence. */
export function refusalOf(message: string): { title: string; text: string; isCard?: boolean } {
  const says = (word: string) => new RegExp(`\\b${word}\\b`, 'i').test(message)
  const taken = (what: string, each = what) => ({
    title: `${what} sudah terdaftar pada tiket lainnya`,
    text: `Setiap ${each} ${AGAIN}`,
  })
  if (says('ktp')) return { ...taken(says('sim') ? 'KTP & SIM' : 'KTP'), isCard: true }
  if (says('sim')) return taken('SIM')
  if (says('telp')) return taken('Nomor telepon', 'nomor telepon')
  if (says('email')) return taken('Email', 'email')
  return { title: 'Pembelian Tiket Gagal', text: message }
}
