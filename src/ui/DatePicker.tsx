export interface DatePickerProps {
  /** Its change from false to true opens the picker. */
  show?: boolean
  value?: Date
  minimumDate?: Date
  maximumDate?: Date
  /** The chosen date, or nothing when the person turned away. */
  onDateChange: (date?: Date) => void
  /** Asks the screen to set `show` back. */
  onClose: () => void
  disabled?: boolean
}

export function DatePicker(_props: DatePickerProps) {
  return null
}
