export interface MaskOptions {
  unit?: string
  /** Before the decimals. */
  separator?: string
  /** Between the thousands. */
  delimiter?: string
  precision?: number
}

/**
 * A decimal sign as it is typed behind an amount, or pasted behind ungrouped digits: "5.000.", "5000.50". It may still turn
 * out to group thousands: with the third digit behind it.
 */
const DECIMAL_SIGN = /[.,]$|(\d{4})[.,](?=\d\d?$)/

/**
 * The digits of a text as an amount of money: "1500" reads "Rp 1.500". A text without digits stays empty. Decimals that
 * the amount can't have stay in sight, for its check to refuse them: without their sign, "5000,50" would become 500050.
 */
export function maskMoney(
  text: string,
  { unit = 'Rp ', separator = ',', delimiter = '.', precision = 0 }: MaskOptions = {},
): string {
  const typed = text.replace(DECIMAL_SIGN, `$1${separator}`)
  // Further in front the sign is a slip: what stands behind it is still the amount.
  const end = precision ? -1 : typed.search(new RegExp(`[${separator}]\\d{0,2}[${separator}]*$`))
  const amount = end < 0 ? text : typed.slice(0, end)
  const digits = amount.replace(/\D/g, '').replace(/^0+(?=\d)/, '')
  if (!digits) return ''
  const padded = digits.padStart(precision + 1, '0')
  const whole = padded.slice(0, padded.length - precision).replace(/\B(?=(\d{3})+$)/g, delimiter)
  const fraction = precision ? padded.slice(-precision) : typed.slice(end).replace(/\D/g, '')
  return unit + whole + (precision || end >= 0 ? separator + fraction : '')
}
