import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { useToday } from '@/data/hooks/useToday'
import { dateOrNone, formatDate } from '@/helpers/dates'
import { DatePicker, type DatePickerProps } from '@/ui/fields/dates/DatePicker'
import type { FormFieldProps } from '@/ui/fields/Form'
import { InputTouch } from '@/ui/fields/InputTouch'

interface DateFieldProps extends FormFieldProps<string | null | undefined> {
  label?: string
  placeholder?: string
  rightIcon?: string
  iconPress?: () => void
  /** Now when not given: such a field takes no day of the past. */
  minimumDate?: Date
  maximumDate?: Date
  /** How the date is stored, and how it is shown. */
  format?: string
  formatValue?: string
  disabled?: boolean
  /** Valid for life: there is no date to choose. */
  toggleLifetime?: boolean
}

export interface InputDateFieldProps extends DateFieldProps {
  /** Where the picker opens while the field is empty. */
  defaultDatepickerDate?: Date
  /** Asks for the picker; `onShowDate(false)` says that it is open. */
  show?: boolean
  onShowDate?: (show: boolean) => void
  onValueChange?: (date: Date) => void
}

interface InputDateFieldCCProps extends DateFieldProps {
  /** The second argument opens the picker again. */
  onValueChange?: (date: Date, field: { open: () => void }) => void
}

/** The date field of a form. */
export function InputDateField({ show = false, onShowDate, onValueChange, ...props }: InputDateFieldProps) {
  const picker = usePicker(props, onValueChange)
  const open = useEffectEvent(picker.open)
  useEffect(() => {
    if (show) open()
  }, [show])
  const report = useEffectEvent(() => onShowDate?.(false))
  useEffect(() => {
    if (picker.isOpen) report()
  }, [picker.isOpen])
  return (
    <DateField
      {...props}
      picker={picker}
      error={props.form.errors[props.field.name]}
      testID="formattedValue_id_th53dfgr"
    />
  )
}

/** The same with its older manners: the message waits for a date. */
export function InputDateFieldCC({ onValueChange, ...props }: InputDateFieldCCProps) {
  const { field, form } = props
  const picker = usePicker(props, (date) => onValueChange?.(date, { open: picker.open }))
  const error = field.value ? form.errors[field.name] : undefined
  return <DateField {...props} picker={picker} error={error} testID="inputDateFieldCC_id_p4t9z2ek" />
}

type Picker = ReturnType<typeof usePicker>

function usePicker({ field, form, format }: DateFieldProps, onValueChange?: (date: Date) => void) {
  const [isOpen, setOpen] = useState(false)
  return {
    isOpen,
    open: () => {
      setOpen(true)
      form.setFieldTouched(field.name)
    },
    close: () => setOpen(false),
    choose: (date?: Date) => {
      if (!date) return
      setOpen(false)
      form.setFieldValue(field.name, formatDate(date, format))
      onValueChange?.(date)
    },
  }
}

interface DrawnProps extends InputDateFieldProps {
  picker: Picker
  error?: string
  testID: string
}

function DateField({
  field,
  form: _form,
  picker,
  error,
  testID,
  label,
  placeholder,
  rightIcon,
  iconPress,
  minimumDate,
  maximumDate,
  format: _format,
  formatValue = 'dddd, DD MMMM YYYY',
  defaultDatepickerDate,
  disabled = false,
  toggleLifetime = false,
  ...rest
}: DrawnProps) {
  const day = dateOrNone(field.value)
  const today = useToday()
  return (
    <View testID={testID}>
      <InputTouch
        gutterTop
        label={label}
        placeholder={placeholder}
        value={day && formatDate(day, formatValue)}
        iconName={rightIcon}
        iconOnPress={iconPress ?? null}
        disabled={disabled}
        error={error}
        onPress={disabled || toggleLifetime ? undefined : picker.open}
      />
      <DatePicker
        {...(rest as Partial<DatePickerProps>)}
        show={picker.isOpen}
        value={day ?? defaultDatepickerDate ?? today}
        minimumDate={minimumDate ?? today}
        maximumDate={maximumDate}
        onDateChange={picker.choose}
        onClose={picker.close}
      />
    </View>
  )
}
