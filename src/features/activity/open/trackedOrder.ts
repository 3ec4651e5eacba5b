import type { ScreenNavigation } from '@/data/navigation/feature'
import type { TrackingResult } from '@/data/records/orders'
import { trackingCards } from '../rules'

/** Opens a result of the tracking search. `index` is the position of its card. */
export function openTrackedOrder(result: TrackingResult, index: number, navigation: ScreenNavigation) {
  if (result.type !== 'trackingMotor') {
    const data = { ...result.data[index], items: trackingCards(result)[index]?.items }
    return navigation.navigate('TrackingOffline', { data, banner: true, bannerType: 'H3' })
  }
  const purchase = result.data[index]
  if (purchase?.orders?.length)
    return navigation.navigate('TrackingOffline', {
      orderData: purchase,
      banner: true,
      bannerType: 'H1',
      trackingType: 'offline',
    })
  navigation.navigate('TrackingMotorDetailOnline', {
    data: { ...purchase, year: purchase?.assembly_year },
    banner: true,
    trackingType: 'offline',
  })
}
