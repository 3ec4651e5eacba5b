export interface MaskOptions {
  unit?: string
  /** Before the decimals. */
  separator?: string
  /** Between the thousands. */
  delimiter?: string
  precision?: number
}

/** The digits of a text as an amount of money: "1500" reads "Rp 1.500". A text without digits stays empty. */
export function maskMoney(
  text: string,
  { unit = 'Rp ', separator = ',', delimiter = '.', precision = 0 }: MaskOptions = {},
): string {
  const digits = text.replace(/\D/g, '').replace(/^0+(?=\d)/, '')
  if (!digits) return ''
  const padded = digits.padStart(precision + 1, '0')
  const whole = padded.slice(0, padded.length - precision).replace(/\B(?=(\d{3})+$)/g, delimiter)
  return unit + whole + (precision ? separator + padded.slice(-precision) : '')
}
