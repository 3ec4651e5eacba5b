import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import type { CatalogH3Product } from '@/data/records/shop'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { showToast } from '@/device/toast'
import { wishlistRequests } from '../api'

const openWishlist = () => RootNavigation.navigate<string>('CatalogV2Wishlist')

const tellFull = () =>
  showModal({
    title: 'Tidak bisa tambah ke Wishlist',
    text: 'Wishlist kamu sudah mencapai batas maksimum!',
    iconName: 'iconFail',
    buttonNo: 'Kembali',
    buttonYes: 'Lihat Wishlist',
    onButtonPressNo: hideModal,
    onButtonPressYes: () => afterModal(openWishlist),
  })

/** Takes an article into the wishlist, or out of it. `leave` shows the list in the page's place. */
export async function handleWishlist(article: CatalogH3Product, leave: () => void): Promise<void> {
  const item = { item_id: article.id }
  if (article.is_in_wishlist) {
    appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.clickRemoveWishlistH3Heart, item)
    try {
      await wishlistRequests.remove(article.is_in_wishlist)
      showToast({ text: 'Produk telah di hapus dari Wishlist', buttonText: 'Oke', duration: 5000 })
    } catch {
      // The heart stays filled, and says so.
    }
    return
  }
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.clickAddWishlistH3, item)
  try {
    await wishlistRequests.add(article)
    showToast({
      text: 'Berhasil menambah produk ke Wishlist',
      buttonText: 'Lihat Yuk',
      duration: 5000,
      onPress: leave,
    })
  } catch (error) {
    if (/max/i.test(String((error as Failure).msg))) tellFull()
    else defaultError(error)
  }
}
