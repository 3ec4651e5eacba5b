import { bookingService } from '@/data/services/bookingService'
import { type CalendarEvent, localCalendar } from '@/device/apps/calendar'
import { buildConfig } from '@/device/system/build'
import { BookingStatus } from '@/helpers/enums'
import { dayOf } from '../rules/schedule'

const TITLE = `Booking Servis ${buildConfig.AppName}`

/** The entry in the phone's calendar: from seven to eight on the day of the service, whatever the slot. */
export function bookingEvent(date: string, more: Pick<CalendarEvent, 'id' | 'notes'> = {}): CalendarEvent {
  const at = (hour: string) => `${dayOf(date)}T${hour}:00:00.000Z`
  const [startDate, endDate] = [at('07'), at('08')]
  return {
    title: TITLE,
    startDate,
    endDate,
    alarms: [{ date: startDate }, { date: endDate }],
    skipAndroidTimezone: true,
    allDay: false,
    event: true,
    ...more,
    ...(more.notes && { description: more.notes }),
  }
}

/** A booking that was moved or cancelled takes its entry in the phone's calendar along. */
export async function followInCalendar(number: string) {
  const booking = await bookingService.getBookingDetail(number).catch(() => undefined)
  if (!booking?.calendar_event_id) return
  const id = String(booking.calendar_event_id)
  // Each phone numbers its own entries: on another one this may be somebody's birthday.
  const entry = await localCalendar.findCalendarEventByID(id)
  if (!entry || entry.title !== TITLE) return
  if (Number(booking.status) < BookingStatus.BOOKED) return localCalendar.removeCalendarEvent(id)
  const day = booking.booking_detail?.date_book
  if (day) return localCalendar.addCalendarEvent(bookingEvent(day, { id }))
}
