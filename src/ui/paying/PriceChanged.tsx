import { useState } from 'react'
import { type Amount, formatPrice, normalizeToNumber } from '@/helpers/numbers'
import { Notice } from '@/ui/cards/Notice'

interface Props {
  price: Amount
  format?: (price: number) => string
}

/** Says that something has become dearer or cheaper while somebody was about to buy it. */
export function PriceChanged({ price, format = formatPrice }: Props) {
  const now = normalizeToNumber(price)
  const [before] = useState(now)
  if (now === before) return null
  return <Notice text={`Harga sudah berubah dari ${format(before)} menjadi`} strong={`${format(now)}.`} />
}
