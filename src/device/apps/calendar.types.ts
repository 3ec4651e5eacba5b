export interface DeviceCalendar {
  id: string
  title: string
  allowsModifications: boolean
}

export interface CalendarEvent {
  /** Names an event that is already there: it is changed instead of added. */
  id?: string
  title: string
  notes?: string
  description?: string
  location?: string
  /** Local wall-clock time, also when the text ends in "Z". */
  startDate: string | Date
  endDate: string | Date
  allDay?: boolean
  alarms?: { date: string | Date }[]
  calendarId?: string
  skipAndroidTimezone?: boolean
  event?: boolean
}
