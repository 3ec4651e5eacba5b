import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { CatalogOrderRecord } from '@/data/records/orders'

const fetchTrackingMotorOnline = blocking((id: number | string) => FETCH.postTrackingMotorOnline({}, { id }))

/** Shows how far the motorcycle of an order has come. */
export async function trackMotor(order: Partial<CatalogOrderRecord>) {
  try {
    const { data } = await fetchTrackingMotorOnline(order.id ?? 0)
    RootNavigation.navigate('TrackingMotorDetailOnline', {
      id: order.id,
      data: { ...order, ...data, ...data?.motor_detail },
    })
  } catch (error) {
    defaultError(error)
  }
}
