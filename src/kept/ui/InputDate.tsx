import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useToday } from '@/data/hooks/useToday'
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
  minimumDate,
  maximumDate,
  toggleLifetime,
  rightIcon,
  iconPress,
  onChange,
  ...field
}: InputDateProps) {
  const [isOpen, setOpen] = useState(false)
  const day = dateOrNone(value)
  const today = useToday()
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
        value={day ?? today}
        minimumDate={minimumDate ?? today}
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
