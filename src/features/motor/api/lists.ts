import { FETCH } from '@/data/fetch'
import { LIVE, rodanaQueryClient } from '@/data/queries/queryClient'
import { dataOrNone } from '@/data/services/answer'

/** The home page begins with these two lists, so they are all that the app's start knows of this feature. */

export const getMyMotor = () => FETCH.getMyMotor()

/** The order of a new motorcycle that is on its way; nothing when there is none. */
export const myMotorOrder = () => dataOrNone(FETCH.getDashboardTrackingOrder())

/** The registered motorcycles. */
export const MOTORS = {
  ...LIVE,
  queryKey: ['dashboard', 'motor'] as const,
  queryFn: getMyMotor,
}

/** New motorcycles that are still on their way. */
export const MOTOR_ORDERS = {
  ...LIVE,
  queryKey: ['dashboard', 'motor-tracking-order'] as const,
  queryFn: myMotorOrder,
}

/** Their answers are there when the page that shows them is. */
export function askForMotorcycles() {
  rodanaQueryClient.prefetchQuery(MOTORS)
  rodanaQueryClient.prefetchQuery(MOTOR_ORDERS)
}
