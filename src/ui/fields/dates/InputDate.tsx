import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { type DateInput, dateOrNone, formatDate } from '@/helpers/dates'
import { DatePicker } from '@/ui/fields/dates/DatePicker'
import { InputTouch } from '@/ui/fields/InputTouch'

interface InputDateProps {
  label?: string
  placeholder?: string
  value?: DateInput
  /** What `onChange` gets, and what is shown. */
  format?: string
  formatValue?: string
  /** Now when not given: such a field takes no day of the past. */
  minimumDate?: Date
  maximumDate?: Date
  disabled?: boolean
  /** Valid for life: there is no date to choose. */
  toggleLifetime?: boolean
  rightIcon?: string
  iconPress?: () => void
  error?: string
  inputContainerStyle?: StyleProp<ViewStyle>
  onChange?: (date: string) => void
}

/** A date outside any form. */
export function InputDate({
  value,
  format = 'YYYY-MM-DD',
  formatValue = 'dddd, DD MMMM YYYY',
  minimumDate = new Date(),
  maximumDate,
  toggleLifetime,
  rightIcon,
  iconPress,
  onChange,
  ...field
}: InputDateProps) {
  const [isOpen, setOpen] = useState(false)
  const day = dateOrNone(value)
  const close = () => setOpen(false)
  return (
    <>
      <InputTouch
        {...field}
        value={day && formatDate(day, formatValue)}
        iconName={rightIcon}
        iconOnPress={iconPress}
        onPress={field.disabled || toggleLifetime ? undefined : () => setOpen(true)}
      />
      <DatePicker
        show={isOpen}
        value={day ?? new Date()}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        onClose={close}
        onDateChange={(date) => {
          if (!date) return
          close()
          onChange?.(formatDate(date, format))
        }}
      />
    </>
  )
}
