import type { BookingSchedule, TimeSlot } from '@/data/records/booking'
import type { MdConfig } from '@/data/records/config'
import { convertTime12to24, formatDate } from '@/helpers/dates'
import { normalizeBoolean } from '@/helpers/params'

/** The first and the last day that can be booked. A day that the last month lacks runs over into the next one. */
export function dateWindow(config: MdConfig | undefined, now: Date): { minimumDate: Date; maximumDate: Date } {
  const { adjustMinDay, adjustMaxMonth, adjustMaxDay } = config?.booking ?? {}
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  const minimumDate = new Date(now)
  minimumDate.setDate(day + (Number(adjustMinDay) || 0))
  return {
    minimumDate,
    maximumDate: new Date(year, month + (Number(adjustMaxMonth) || 3), day + (Number(adjustMaxDay) || 0)),
  }
}

/** The day as requests and the slice carry it: the one on this phone's calendar. */
export const dayOf = (date: Date | string): string => formatDate(date, 'YYYY-MM-DD')

/** A chosen slot, as opposed to the text of the time that a booking has now. */
export const slotOf = (schedule?: BookingSchedule | null): Partial<TimeSlot> | null =>
  typeof schedule?.time === 'object' ? schedule.time : null

/** "09:00", whichever way the schedule holds it. */
export const timeOf = (schedule?: BookingSchedule | null): string =>
  (typeof schedule?.time === 'string' ? schedule.time : schedule?.time?.time) ?? ''

/** "09:00", also for "09:00 - 10:00", "09:00:00" and "9.00". */
const beginOf = (time: string) => convertTime12to24(/\d+[:.]\d+/.exec(time)?.[0])

/** The slot of a booked time: the one that begins with it. */
export function slotNamed(slots: TimeSlot[] | null | undefined, booked: string): TimeSlot | null {
  const begin = beginOf(booked)
  return slots?.find(({ time }) => begin && beginOf(time) === begin) ?? null
}

export const canBook = (slot: Partial<TimeSlot>): boolean => normalizeBoolean(slot.is_available) && !slot.hide

/** Whether a time that was chosen before can still be had. */
export const isFree = (slots: TimeSlot[], { time }: Partial<TimeSlot>): boolean =>
  slots.some((slot) => slot.time === time && canBook(slot))
