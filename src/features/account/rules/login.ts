import { sanitizer } from '@/helpers/sanitizer'
import { validator } from '@/helpers/validators'

export interface LoginValues {
  username: string
  password: string
}

/** Digits only are a phone number in the making; everything else, the empty field too, an e-mail address. */
export const isPhoneInput = (username: string) => validator.regex.onlyNumber.test(username) && username !== ''

/** A pasted number loses its plus, blanks and dashes, a pasted address keeps its letters, whatever stood there before. */
export const cleanUsername = (text: string) =>
  /^[\d\s+-]*$/.test(text) ? sanitizer.sanitizeNumberOnly(text) : sanitizer.sanitizeEmail(text)

/** Spaces around the name are slips of the thumb; in a password they may be meant. */
export const loginRequest = ({ username, password }: LoginValues) => ({
  username: username.trim(),
  password,
  type: validator.email(username) === undefined ? ('email' as const) : ('phone' as const),
})
