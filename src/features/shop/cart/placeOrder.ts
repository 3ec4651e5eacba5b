import { costs, payAsAgreed } from '@/data/agreed'
import { blocking } from '@/data/blocking'
import type { RouteParams } from '@/data/navigation/params'
import { customNavigate } from '@/data/navigationHelpers'
import { alert, defaultError, errorTexts } from '@/data/popups'
import { forgetWishes } from '@/data/purchase/wishlist'
import { askModal, showModal } from '@/data/queue'
import type { ModalOptions } from '@/data/records/modal'
import type { Failure } from '@/data/records/reply'
import type { CartLine, CartLineValue, PostOrderCatalog } from '@/data/records/shop'
import { selectedVoucherAction } from '@/data/store/actions'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { NavType } from '@/helpers/enums'
import { formatPrice } from '@/helpers/numbers'
import { cartChanged, cartRequests, flashSaleRequests, isInCart, lookAtCart } from '../api/shop'
import { isFlashSaleLine, orderTotal, unitPrice, usualPrice } from '../rules/prices'
import { lessVoucher } from '../rules/totals'
import { offerOtherVoucher } from './refusedVoucher'

/** The page on which every parts order ends. */
const ORDER_PLACED: RouteParams['GlobalConfirmationContainer'] = {
  imgName: 'iconCatalogSuccess',
  title: 'Pesanan Kamu sudah masuk',
  description: 'Kami akan kirim notifikasi pengingat saat order telah selesai',
  buttonName: 'Selesai',
  nextNavigation: { navType: NavType.ADD, nextPage: 'Activity', nextParams: { tabIndex: 1 } },
}

/** Nobody comes back to a filled cart whose order is made. */
export const showOrderPlaced = () =>
  customNavigate(null, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'GlobalConfirmationContainer'],
    customIndex: 1,
    nextParams: ORDER_PLACED,
  })

/** What an order leaves behind: no chosen voucher, and no wish for what was bought. */
export function orderPlaced(ordered: { catalogues_id: number }[]) {
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.catalogSuccess)
  selectedVoucherAction.resetSelectedVoucher()
  forgetWishes(
    'H3',
    ordered.map(({ catalogues_id }) => catalogues_id),
  )
}

export function logOrder({ regional_id, city_id, subdistrict_id, province_id, items }: PostOrderCatalog) {
  const product_items = items.map(({ id, qty, size }) => ({ id: `${id}`, qty: `${qty}`, size: size ?? '' }))
  Analytics.logEvent('SubmitOrderH3', {
    regional_id: String(regional_id),
    city_id: String(city_id),
    subdistrict_id: String(subdistrict_id),
    province_id: String(province_id),
    product_items: JSON.stringify(product_items),
  })
}

interface Region {
  title?: string
  message: string
}

const showPopupErrorFlashSaleInvalidRegionalStock = ({ message }: Region) =>
  showModal({
    popupType: 'bottom-sheet',
    iconName: 'img-order-warning',
    iconStyle: { width: 200, height: 200 },
    title: 'Stok Produk Flash Sale Habis',
    text: message || 'Maaf, stok produk di area domisili pengiriman kamu sudah habis. Silakan cek produk lainnya.',
    buttonText: 'Lihat Produk Lain',
  })

/** Orders without a payment. Whoever has agreed to the region's prices hears that it is sold out there. */
export async function continueOrder(
  order: PostOrderCatalog,
  ordered: CartLineValue[],
  onRegion: (region: Region) => unknown = showPopupErrorFlashSaleInvalidRegionalStock,
) {
  try {
    await cartRequests.order(order)
  } catch (error) {
    appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.catalogFail)
    const region = validateFlashsaleRegionCheck(error as Failure)
    if (region) return onRegion(region)
    if ((error as Failure).data?.error_voucher) return offerOtherVoucher(error as Failure)
    const { title, text } = errorTexts(error, 'Gagal Order Catalog')
    return alert(title, text)
  }
  orderPlaced(ordered)
  showOrderPlaced()
}

/** The prices that the order was made with don't hold where it goes. */
function validateFlashsaleRegionCheck(failure: Failure): Region | undefined {
  const { data, message, title, msg } = failure
  if (data?.is_valid_regional !== false) return undefined
  return {
    title: data.title || title || (msg === message ? undefined : msg),
    message: String(data.message || message || ''),
  }
}

/** Settles once the person has decided, and with what came of a yes. */
async function ask(question: ModalOptions, next: () => Promise<unknown>) {
  if (await askModal({ iconName: 'img-order-warning', ...question })) await next()
}

/** Orders without asking a dealer for the stock, once the flash sales among the lines have been checked. */
export async function checkFlashsale(order: PostOrderCatalog, ordered: CartLineValue[], lines: CartLine[]) {
  const bought = ordered.flatMap(({ id, qty }) =>
    lines.filter((line) => line.id === id).map((line) => ({ ...line, qty })),
  )
  const toPay = (cart: CartLine[], priceOf = unitPrice) => {
    const priced = ordered.map((value) => {
      const line = cart.find(({ id }) => id === value.id)
      // A first try whose answer got lost may have emptied the cart.
      return line ? { ...value, price: priceOf(line) } : value
    })
    return lessVoucher(orderTotal(priced), order.voucher)
  }
  const total = `Total dengan harga normal: ${formatPrice(toPay(lines, usualPrice))}`
  // Where it goes, the backend may learn only from the order itself.
  const showPopupErrorFlashSaleInvalidRegionalPrice = ({ title, message }: Region) =>
    ask(
      {
        popupType: 'bottom-sheet',
        iconStyle: { width: 200, height: 200 },
        title: title || 'Ada Perbedaan Harga di Alamat Pengiriman',
        text: `${message || 'Yakin tetap lanjut?'}\n\n${total}`,
        buttonYes: 'Lanjut',
        buttonNo: 'Ganti Alamat',
      },
      () => continueOrder({ ...order, is_valid_regional: false }, ordered),
    )
  try {
    await blocking(isInCart)(order, bought)
    await Promise.all(
      bought
        .filter(isFlashSaleLine)
        .map(({ flashsale, catalogue }) => flashSaleRequests.checkStock(flashsale?.flash_sale_id ?? '', catalogue.id)),
    )
  } catch (error) {
    const failure = error as Failure
    if (failure.isRefusal && Number(failure.data?.stock ?? 1) === 0)
      return ask(
        {
          title: 'Oops! Stok item habis',
          text: `Maaf, stok item flash sale sudah habis. Kamu bisa lanjut beli dengan harga biasa tanpa flash sale.\n\n${total}`,
          buttonYes: 'Lanjut Beli',
          buttonNo: 'Kembali',
        },
        () => continueOrder(order, ordered, showPopupErrorFlashSaleInvalidRegionalPrice),
      )
    const region = validateFlashsaleRegionCheck(failure)
    if (region) return showPopupErrorFlashSaleInvalidRegionalPrice(region)
    // A sale that has just ended leaves other prices behind.
    cartChanged()
    return defaultError(error)
  }
  try {
    await payAsAgreed({
      agreed: toPay([]),
      look: async () => toPay(await lookAtCart()),
      terms: (total) => ({ Harga: costs(total) }),
      pay: () => continueOrder(order, ordered, showPopupErrorFlashSaleInvalidRegionalPrice),
    })
  } catch (error) {
    defaultError(error)
  }
}
