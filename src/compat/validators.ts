import { VALIDATION, validator } from '@/helpers/validators'

export { rodanaRegex } from '@/helpers/codes'

export const {
  kk: validateKk,
  otp5: validateOtp5Digit,
  otp6: validateOtp6Digit,
  sim: validateSim,
  validateKtp,
} = validator

/** The older check of an identity card's number. */
export const validateNik = (value: unknown) => VALIDATION.idNumber(value) && 'Harus 16 digit'
