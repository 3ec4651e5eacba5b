import { beginRegistration } from '@/data/addingMotor'
import type { Content } from '@/data/fetch'
import { type Navigator, pageOpener } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { BookingSchedule } from '@/data/records/booking'
import type { TorveRecord } from '@/data/records/finder'
import type { MotorRecord } from '@/data/records/motor'
import { begin } from '@/data/store'
import { bookingAction, userAction } from '@/data/store/actions'
import type { BookingState } from '@/data/store/booking'
import { normalizeBoolean } from '@/helpers/params'
import { requestLimit, validate } from '../api/limit'
import { explainRefusal } from './explainRefusal'

/** Every road into a new service booking passes through `handleBooking`. */
export function useBooking({ navigationDef }: { navigationDef?: Navigator } = {}) {
  const open = pageOpener(navigationDef)

  /** With `reset` nothing of an earlier, unfinished booking is left. */
  const handleBooking = async (
    motor: MotorRecord,
    reset = true,
    torveSelected: TorveRecord | null = null,
    schedule: BookingSchedule | null = null,
  ): Promise<void> => {
    const fill = async (booking: Partial<BookingState>) => {
      if (reset) await begin('booking')
      await bookingAction.set(reset ? { torveSelected, schedule, ...booking } : booking)
    }
    if (!normalizeBoolean(motor.is_validate)) {
      // The booking goes on by itself once the data are complete.
      await fill({})
      await beginRegistration({ autoNavToBooking: true })
      open('PopupPageNotification', {
        type: 'motor-validation',
        motorToValidate: motor,
        desc: 'Lengkapi data motor kamu untuk bisa lanjut booking servis motormu',
        canGoBack: true,
      })
      return
    }
    try {
      await validate(motor.engine_number)
    } catch (error) {
      explainRefusal(error, motor, open)
      return
    }
    // A new motorcycle's road that was given up leads nowhere any more.
    await userAction.set({ autoNavToBooking: null })
    await fill({ motorSelected: motor })
    open('BookingForm')
  }

  const requestBookingLimit = async (body: Content<'bookingRequestLimit'>): Promise<void> => {
    await requestLimit(body).catch(defaultError)
  }

  return { handleBooking, requestBookingLimit }
}
