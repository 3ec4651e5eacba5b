import { MAX_MILEAGE } from '@/helpers/numbers'
import { sanitizer } from '@/helpers/sanitizer'

/*
 * How what forms ask people for most is typed: the keyboard, what the field keeps, and how much.
 *
 *   <form.Field name="ktp" component={InputField} {...ID_NUMBER} label="Nomor KTP" validate={FORMIKVALIDATION.validateKTP} />
 */

export const FULL_NAME = { autoCapitalize: 'words', maxLength: 30, clean: sanitizer.sanitizeFullName } as const

/** Pasted from the contacts, a number begins with +62: every check takes it without the plus. */
export const PHONE = { keyboardType: 'phone-pad', maxLength: 16, clean: sanitizer.sanitizeNumberOnly } as const

export const EMAIL = {
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  autoComplete: 'email',
  maxLength: 50,
  clean: sanitizer.sanitizeEmail,
} as const

export const ID_NUMBER = { keyboardType: 'number-pad', maxLength: 16, clean: sanitizer.sanitizeIdNumber } as const

/** Kilometres, kilograms: with a check that takes digits alone. */
export const QUANTITY = { keyboardType: 'number-pad', clean: sanitizer.sanitizeQuantity } as const

export const MILEAGE = { ...QUANTITY, maxLength: String(MAX_MILEAGE).length } as const
