import type { DatePickerOptions } from '@/device/screen/datePicker.types'

export type { DatePickerOptions }

/** False where the app has to draw its own calendar: browsers differ too much in theirs. */
export const hasSystemDatePicker = false

/** Opens the system's dialog; there is none here. */
export const pickDate = async (_options: DatePickerOptions): Promise<Date | undefined> => undefined
