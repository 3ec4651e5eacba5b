import { useState } from 'react'
import { type Amount, formatPrice, normalizeToNumber } from '@/helpers/numbers'
import { Notice } from '@/ui/cards/Notice'

interface Props {
  price: Amount
  /** What was shown on the way here; without it, what this page has shown first. */
  before?: Amount
  format?: (price: number) => string
}

/** Says that something has become dearer or cheaper while somebody was about to buy it. */
export function PriceChanged({ price, before = price, format = formatPrice }: Props) {
  const now = normalizeToNumber(price)
  const [first] = useState(() => normalizeToNumber(before))
  if (now === first) return null
  return <Notice text={`Harga sudah berubah dari ${format(first)} menjadi`} strong={`${format(now)}.`} />
}
