import { FETCH } from '@/data/fetch'
import { RootNavigation } from '@/data/navigation/root'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import { wishlistChanged } from '@/data/purchase/wishlist'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { WishlistItem } from '@/data/records/catalogue'
import { showToast } from '@/device/messages/toast'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { openMotorDetail } from '../openMotorDetail'
import { productOf } from '../rules/wishes'

function openMotor(wish: WishlistItem) {
  const { variant_id, main_dealer_type: name, city_id } = productOf(wish)
  const open = (navigate: 'navigate' | 'replace') =>
    openMotorDetail({
      variantId: variant_id ?? wish.catalogue_reference_id,
      name,
      // The price is that of the place it was wished for in.
      referenceId: city_id,
      open: () => RootNavigation[navigate]('MotorCatalogDetail'),
    })
  const { provinceSelected, citySelected } = getMotorCatalog()
  if (provinceSelected && citySelected) return open('navigate')
  // The page takes the place of the filter: from it one comes back to the wishes.
  RootNavigation.navigate('CatalogV2FilterMotor', { customToggle: () => open('replace') })
}

/** Opens the page of what is wished for. */
export function openWish(wish: WishlistItem) {
  if (wish.catalog_type === 'H1') return openMotor(wish)
  if (wish.catalog_type !== 'H3') return
  const { id = wish.catalogue_reference_id, category } = productOf(wish)
  RootNavigation.navigate<string>('Catalog_Detail', { id, category })
}

async function removeWish({ id, catalog_type }: WishlistItem) {
  const { clickRemoveWishlistH1Bin, clickRemoveWishlistH3Bin } = ANALYTICS_SCREEN_NAME
  Analytics.logEvent('DeleteProductFromWishList', { id })
  appInsights.userTriggerEvent(catalog_type === 'H1' ? clickRemoveWishlistH1Bin : clickRemoveWishlistH3Bin, {
    item_id: id,
  })
  try {
    await FETCH.deleteWishlist({ requestName: 'deleteWishlist' }, { id })
  } catch {
    // It stays in the list, unless only the answer got lost.
    void wishlistChanged()
    return
  }
  // The page of this very motorcycle may lie beneath, with its heart on.
  const { motorDetail } = getMotorCatalog()
  if (motorDetail?.is_in_wishlist?.id === id) setMotorCatalog({ motorDetail: { ...motorDetail, is_in_wishlist: null } })
  showToast({ text: '1 produk telah dihapus dari Wishlist', buttonText: 'Oke', duration: 5000 })
  await wishlistChanged()
}

export const askToRemove = (wish: WishlistItem) =>
  showModal({
    title: 'Hapus produk dari Wishlist?',
    text: 'Produk akan terhapus dari Wishlist kamu',
    iconName: 'iconWarning',
    buttonNo: 'Tidak',
    buttonYes: 'hapus',
    onButtonPressNo: () => {
      hideModal()
      Analytics.logEvent('CancelProductFromWishList', { id: wish.id })
    },
    onButtonPressYes: () => {
      hideModal()
      afterModal(() => removeWish(wish))
    },
  })
