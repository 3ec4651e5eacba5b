import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import type { DatePickerOptions } from '@/device/screen/datePicker.types'

export type { DatePickerOptions }

/** False where the app has to draw its own calendar. */
export const hasSystemDatePicker = true

/** Opens the system's dialog; nothing when it was closed without a choice. */
export const pickDate = ({ value = new Date(), mode = 'date', ...bounds }: DatePickerOptions) =>
  new Promise<Date | undefined>((resolve) => {
    DateTimePickerAndroid.open({
      value,
      mode,
      is24Hour: true,
      ...bounds,
      onChange: (event, date) => resolve(event.type === 'set' ? date : undefined),
      onError: () => resolve(undefined),
    })
  })
