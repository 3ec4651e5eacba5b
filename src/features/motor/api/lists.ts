import { FETCH } from '@/data/fetch'
import { LIVE, rodanaQueryClient } from '@/data/queries/queryClient'
import { trackingService } from './trackingService'

/** The home page begins with these two lists, so they are all that the app's start knows of this feature. */

export const getMyMotor = () => FETCH.getMyMotor()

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
  queryFn: trackingService.myMotorOrder,
}

/** Their answers are there when the page that shows them is. */
export function askForMotorcycles() {
  rodanaQueryClient.prefetchQuery(MOTORS)
  rodanaQueryClient.prefetchQuery(MOTOR_ORDERS)
}
