import type { WishlistItem } from '@/data/records/catalogue'
import { filterWishlist, wishlistCard, wishlistPrice } from './wishlistItems'

const wishlistItem = (data: object | string, more: Partial<WishlistItem> = {}): WishlistItem => ({
  id: 1,
  catalog_type: 'H1',
  catalogue_reference_id: 202,
  item_name: 'Arka 160',
  data: typeof data === 'string' ? data : JSON.stringify(data),
  ...more,
})

it.each([
  [
    'both ends of a range',
    { min_otr_price: '46000000.00', max_otr_price: '52000000.00' },
    'Rp\u00a046.000.000 - Rp\u00a052.000.000',
  ],
  ['the on-the-road price instead of the other one', { otr_price: 36_100_000, price: 1 }, 'Rp 36.100.000'],
  [
    'a single price if one end of the range is missing',
    { min_otr_price: '0.00', max_otr_price: 5, otr_price: '7000.90' },
    'Rp 7.000',
  ],
  ['the price stored with the wishlist item', {}, 'Rp 99.000'],
])('shows as the price of a wishlist item: %s', (_, product, price) => {
  expect(wishlistPrice(wishlistItem(product, { price: '99000.00' }))).toBe(price)
})

it('titles a wishlist item by its product or article, even if the product is invalid JSON', () => {
  const colours = [{ photo_url: 'https://a.id/arka.png' }]
  expect(
    wishlistCard(wishlistItem({ main_dealer_type: 'Velmo <b>Arka</b> 160', product_color: colours })),
  ).toMatchObject({
    title: 'Velmo Arka 160',
    image: 'https://a.id/arka.png',
    buttonText: 'Tertarik',
  })
  const article = { catalog_type: 'H3', item_name: 'Busi', image: 'https://a.id/null' } as const
  expect(wishlistCard(wishlistItem({ part_number: '31916', main_dealer_type: 'x' }, article))).toMatchObject({
    title: 'Busi',
    subTitle: '31916',
    image: 'iconDefaultSparepart',
  })
  expect(wishlistCard(wishlistItem('{broken', { price: 5000 }))).toMatchObject({ title: 'Arka 160', price: 'Rp 5.000' })
})

it('searches name and description of a wishlist item, but not its product', () => {
  const items = [
    wishlistItem({ main_dealer_type: 'Velmo' }),
    wishlistItem({}, { item_name: 'Busi', description: 'Sparepart' }),
  ]
  expect(filterWishlist(items, 'SPARE')).toEqual([items[1]])
  expect(filterWishlist(items, 'velmo')).toEqual([])
  expect(filterWishlist(items, '')).toEqual(items)
})
