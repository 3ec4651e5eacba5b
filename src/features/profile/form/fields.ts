import type { EndpointName } from '@/data/endpoints'
import type { MdConfig } from '@/data/records/config'
import type { ProfileFieldSpec } from '@/data/records/profile/profileForm'
import { normalizeBoolean } from '@/helpers/params'
import { sanitizer } from '@/helpers/sanitizer'
import { type Check, VALIDATION, validator } from '@/helpers/validators'
import type { ChosenItem, GroupValues } from './answers'

/*
 * How each question of the profile form is asked. The backend names the question; how its answer is typed, cleaned and
 * checked is the app's to know.
 */

type Keyboard = 'default' | 'phone-pad' | 'email-address' | 'numeric'

interface TypedField {
  /** Takes the place of the check that every required field has. */
  validate?: Check
  clean: (text: string) => string
  maxLength: number
  keyboard?: Keyboard
}

const socialMedia: TypedField = { clean: sanitizer.sanitizeSocialMediaName, maxLength: 20 }

const TYPED: Record<string, TypedField> = {
  name: { validate: validator.validateFullname, clean: sanitizer.sanitizeFullName, maxLength: 30 },
  phone_number: {
    validate: validator.validatePhoneNumber,
    clean: sanitizer.sanitizePhoneNumber,
    maxLength: 15,
    keyboard: 'phone-pad',
  },
  wa_number: {
    validate: validator.validatePhoneNumberOptional,
    clean: sanitizer.sanitizePhoneNumber,
    maxLength: 15,
    keyboard: 'phone-pad',
  },
  email: {
    validate: validator.validateEmail,
    clean: sanitizer.sanitizeEmail,
    maxLength: 50,
    keyboard: 'email-address',
  },
  id_number: {
    validate: validator.validateKtp,
    clean: sanitizer.sanitizeIdNumber,
    maxLength: 16,
    keyboard: 'numeric',
  },
  postal_code: {
    validate: validator.validatePostalCode,
    clean: sanitizer.sanitizeNumberOnly,
    maxLength: 10,
    keyboard: 'numeric',
  },
  address: { clean: sanitizer.sanitizeTextArea, maxLength: 200 },
  institution_name: { clean: sanitizer.sanitizeInstitutionName, maxLength: 50 },
  social_media_instagram: socialMedia,
  social_media_facebook: socialMedia,
  social_media_twitter: socialMedia,
}

const own = <Entry>(table: Record<string, Entry>, code: string): Entry | undefined =>
  Object.hasOwn(table, code) ? table[code] : undefined

export const getProfileFormInputSanitizer = (code: string) => own(TYPED, code)?.clean
export const getProfileFormMaxLength = (code: string) => own(TYPED, code)?.maxLength
export const getKeyboardTypes = (code: string): Keyboard => own(TYPED, code)?.keyboard ?? 'default'

type Asked = Pick<ProfileFieldSpec, 'field_code' | 'label' | 'is_mandatory'>

/** What is wrong with an answer. A question with a check of its own keeps it, required or not. */
export function getProfileFormValidations({ field_code, label, is_mandatory }: Asked, config: MdConfig) {
  if (field_code === 'email' && normalizeBoolean(config.editProfile?.isRequireEmail))
    return validator.validateEmailRequired
  return own(TYPED, field_code)?.validate ?? (is_mandatory ? requiredAnswer(label) : undefined)
}

const requiredAnswer =
  (label: string): Check =>
  (value) =>
    VALIDATION.required(label)(Array.isArray(value) ? value.length : value)

interface RegionField {
  /** The operation that lists the choices. */
  resource: EndpointName
  /** The question whose answer these choices lie in. */
  parent?: string
  /** How the operation is told of it. */
  params?: (parent?: ChosenItem) => Record<string, unknown>
  /** The member of a choice that is its code. */
  code: string
  /** Questions whose answers a new choice makes wrong. */
  empties: string[]
}

const inProvince: RegionField['params'] = (province) => ({
  province_code: province?.province_code ?? province?.value,
})
const within: RegionField['params'] = (parent) => ({ path: parent?.id ?? parent?.value })

const REGIONS: Record<string, RegionField> = {
  province_code: {
    resource: 'getProvince',
    code: 'province_code',
    empties: ['city_code', 'subdistrict_code', 'village_code', 'postal_code'],
  },
  city_code: {
    resource: 'getCityByProvince',
    parent: 'province_code',
    params: inProvince,
    code: 'city_code',
    empties: ['subdistrict_code', 'village_code', 'postal_code'],
  },
  subdistrict_code: {
    resource: 'getDistricByCity',
    parent: 'city_code',
    params: within,
    code: 'subdistrict_code',
    empties: ['village_code', 'postal_code'],
  },
  village_code: {
    resource: 'getVillageByDistrict',
    parent: 'subdistrict_code',
    params: within,
    code: 'village_code',
    empties: ['postal_code'],
  },
  occupation_province_code: { resource: 'getProvince', code: 'province_code', empties: ['occupation_city_code'] },
  occupation_city_code: {
    resource: 'getCityByProvince',
    parent: 'occupation_province_code',
    params: inProvince,
    code: 'city_code',
    empties: [],
  },
}

export const regionField = (code: string) => own(REGIONS, code)

const chosen = (values: GroupValues, code?: string) => (code ? values[code] : undefined) as ChosenItem | undefined

/** Which regions there are to choose from, by what was chosen above. */
export const getAsyncResourceParams = (code: string, values: GroupValues) => {
  const region = regionField(code)
  return region?.params?.(chosen(values, region.parent))
}

/** The phone number changes by a code only; a region waits for the one it lies in. */
export function getProfileInputFieldDisabled(code: string, values: GroupValues): boolean {
  if (code === 'phone_number') return true
  const parent = regionField(code)?.parent
  return Boolean(parent) && !chosen(values, parent)
}
