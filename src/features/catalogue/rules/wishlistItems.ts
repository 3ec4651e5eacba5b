import type { CataloguePrice, MotorCatalogProduct, WishlistItem } from '@/data/records/catalogue'
import { withoutNulls } from '@/data/request/httpFetch'
import { formatPrice } from '@/helpers/numbers'
import { filterByText } from '@/helpers/searchKeyword'
import { checkImgUrlValid, cleanTagHtml } from '@/helpers/texts'
import { rangeText } from './prices'

type WishlistProduct = Partial<MotorCatalogProduct> & { part_number?: string | null }

/**
 * Returns the product as it was saved with the wishlist entry. Invalid JSON gives an empty product, so that the fields
 * of the entry itself are used.
 */
export function productOf({ data }: WishlistItem): WishlistProduct {
  try {
    return withoutNulls(JSON.parse(data)) ?? {}
  } catch {
    return {}
  }
}

/** Returns the integer part of a price, or undefined for a zero price such as "0.00". */
function wholePrice(price?: CataloguePrice): number | undefined {
  const whole = typeof price === 'string' ? Number(price.split('.')[0]) : price
  return whole || undefined
}

export function wishlistPrice(item: WishlistItem): string {
  const { min_otr_price, max_otr_price, otr_price, price } = productOf(item)
  const [lower, upper] = [wholePrice(min_otr_price), wholePrice(max_otr_price)]
  if (lower && upper) return rangeText(lower, upper)
  return formatPrice(wholePrice(otr_price) ?? wholePrice(price) ?? wholePrice(item.price)) || 'Harga Belum Tersedia'
}

/** Returns the props of a wishlist entry's card. */
export function wishlistCard(item: WishlistItem) {
  const { main_dealer_type, part_number, product_color } = productOf(item)
  const isMotor = item.catalog_type === 'H1'
  const [name, picture, placeholder] = isMotor
    ? [main_dealer_type || item.item_name, product_color?.[0]?.photo_url, 'iconDefaultMotor']
    : [item.item_name || item.description, item.image, 'iconDefaultSparepart']
  return {
    title: cleanTagHtml(name, true),
    subTitle: part_number,
    price: wishlistPrice(item),
    image: picture && checkImgUrlValid(picture) ? picture : placeholder,
    lastPriceDate: item.created_at,
    buttonText: isMotor ? 'Tertarik' : '+ Tambah',
  }
}

export const filterWishlist = (items: WishlistItem[], searchText: string): WishlistItem[] =>
  filterByText(items, searchText, ({ description, item_name }) => [description, item_name])
