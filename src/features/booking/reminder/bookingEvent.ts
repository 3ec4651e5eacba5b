import type { CalendarEvent } from '@/device/apps/calendar'
import { buildConfig } from '@/device/system/build'
import { dayOf } from '../rules/schedule'

/** The entry in the phone's calendar: from seven to eight on the day of the service, whatever the slot. */
export function bookingEvent(date: string, more: Pick<CalendarEvent, 'id' | 'notes'> = {}): CalendarEvent {
  const at = (hour: string) => `${dayOf(date)}T${hour}:00:00.000Z`
  const [startDate, endDate] = [at('07'), at('08')]
  return {
    title: `Booking Servis ${buildConfig.AppName}`,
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
