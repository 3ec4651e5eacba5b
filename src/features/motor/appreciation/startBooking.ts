import { RootNavigation } from '@/data/navigation/root'
import type { MotorRecord } from '@/data/records/motor'
import { begin } from '@/data/store'
import { bookingAction } from '@/data/store/actions'

/** A booking for the motorcycle that the dealers thank for; without one there is none to begin. */
export const bookingFor = (motorData?: MotorRecord) =>
  motorData &&
  (async () => {
    await begin('booking')
    await bookingAction.set({ motorSelected: motorData })
    RootNavigation.navigate('BookingForm')
  })
