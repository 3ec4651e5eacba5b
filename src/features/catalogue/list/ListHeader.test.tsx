import { render } from '@testing-library/react'
import type { CataloguePrice } from '@/data/records/catalogue'
import { ListHeader } from './ListHeader'

test.each<[CataloguePrice, string]>([
  [16_500_000, 'Rp 16.500.000Rp 17.000.000'],
  [0, 'Rp 17.000.000'],
  ['0.00', 'Rp 17.000.000'],
])('a motorcycle with a promo price of %j costs %s', (promo_price, prices) => {
  const lastSeen = { id: 1, name: 'Sora', price: 17_000_000, is_promo: true, promo_price }
  const { container } = render(<ListHeader lastSeen={lastSeen} onPress={() => {}} />)
  expect(container.textContent).toBe(`Terakhir DilihatPromoSora${prices}Daftar Motor`)
})
