import { FETCH } from '@/data/fetch'
import { dataOr } from '@/data/services/answer'

export const trackingService = {
  /** The order of a new motorcycle that is on its way; nothing when there is none. */
  myMotorOrder: () => dataOr(FETCH.getDashboardTrackingOrder(), null),
}
