import { useRef } from 'react'
import { FETCH } from '@/data/fetch'
import { defaultError } from '@/data/popups'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import { showPopupMaxWishlist, tellWished } from '@/data/purchase/wishlist'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import type { Failure } from '@/data/records/reply'
import { showToast } from '@/device/messages/toast'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'

/** The answer belongs to the motorcycle that was asked about, not to one that is shown meanwhile. */
function keep(motor: MotorCatalogProduct, is_in_wishlist: MotorCatalogProduct['is_in_wishlist']) {
  const { motorDetail } = getMotorCatalog()
  if (motorDetail?.id === motor.id) return setMotorCatalog({ motorDetail: { ...motorDetail, is_in_wishlist } })
}

async function remove(motor: MotorCatalogProduct, entry: { id: number }) {
  try {
    await FETCH.deleteWishlist({ requestName: 'deleteWishlist' }, entry)
  } catch {
    return
  }
  await keep(motor, null)
  showToast({ text: 'Produk telah di hapus dari Wishlist', buttonText: 'Oke', duration: 5000 })
}

async function add(motor: MotorCatalogProduct, isJourney: boolean) {
  try {
    const wish = { type: 'H1', reference_id: motor.city_id, variant_id: motor.id } as const
    const { data } = await FETCH.addWishlist({ requestName: 'addWishlist' }, wish)
    await keep(motor, data)
  } catch (error) {
    const isFull = /max/i.test(String((error as Failure).msg ?? ''))
    return isFull ? showPopupMaxWishlist(isJourney ? 'default' : 'bottom-sheet') : defaultError(error)
  }
  tellWished()
}

/** The heart of the motorcycle that is shown. Presses while one is on its way don't count. */
export function useHeart(motor: MotorCatalogProduct | undefined, isJourney: boolean) {
  const isBusy = useRef(false)
  const entry = motor?.is_in_wishlist
  const handleWishlist = async () => {
    if (!motor || isBusy.current) return
    isBusy.current = true
    const { clickRemoveWishlistH1Heart, clickAddWishlistH1 } = ANALYTICS_SCREEN_NAME
    const action = entry ? clickRemoveWishlistH1Heart : clickAddWishlistH1
    if (!isJourney) appInsights.userTriggerEvent(action, { item_id: motor.id })
    await (entry ? remove(motor, entry) : add(motor, isJourney))
    isBusy.current = false
  }
  return { isInWishlist: Boolean(entry), handleWishlist }
}
