import type { MdConfig } from '@/data/records/config'
import type { InsuranceCode } from '@/data/records/insurance'
import { rodanaRegex } from '@/helpers/codes'
import type { RenewalForm } from './record'

type Settings = NonNullable<NonNullable<NonNullable<MdConfig['insurance']>['formDetail']>['renewal']>
export type RenewalField = NonNullable<Settings['ui']>[number]

/** Only life insurance is renewed for a part of a year, and by the family's card. */
const FOR_LIFE: RenewalField[] = ['DURATION', 'KK_NUMBER']

export const isAsked = (field: RenewalField, code: InsuranceCode | undefined, { ui = [] }: Settings) =>
  ui.includes(field) && (code === 'pa' || !FOR_LIFE.includes(field))

const isNumberOf16 = (text: string) => text.length === 16 && rodanaRegex.onlyNumber.test(text)

const FILLED: Record<RenewalField, (form: RenewalForm) => boolean> = {
  DURATION: ({ duration }) => Boolean(duration),
  KK_NUMBER: ({ kkNumber }) => isNumberOf16(kkNumber),
  BIRTHDAY: ({ birthDayDateValue }) => Boolean(birthDayDateValue),
  STNK: ({ stnkNumber }) => Boolean(stnkNumber.trim()),
  VEHICLE_NUMBER: ({ vehicleNumber }) => Boolean(vehicleNumber),
  PHONE_NUMBER: ({ phoneInInsurance }) => Boolean(phoneInInsurance.trim()),
}

/** Whether the form may be sent. Each dealer says which of the further fields must be filled. */
export function isComplete(form: RenewalForm, code: InsuranceCode | undefined, { validation = [] }: Settings): boolean {
  const required = validation.filter((field) => code === 'pa' || !FOR_LIFE.includes(field))
  return (
    [form.name, form.address, form.engineNumber].every((text) => text.trim()) &&
    /^(08|62)[0-9]{8,16}$/.test(form.phone) &&
    isNumberOf16(form.idNumber) &&
    Boolean(form.province && form.city && form.subdistrict) &&
    required.every((field) => FILLED[field](form))
  )
}
