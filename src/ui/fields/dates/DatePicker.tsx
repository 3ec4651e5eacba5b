import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type DatePickerOptions, hasSystemDatePicker, pickDate } from '@/device/screen/datePicker'
import { MonthCalendar } from '@/ui/fields/dates/MonthCalendar'
import { ModalTemplate } from '@/ui/popups/ModalTemplate'
import { appMetrics, appStyles } from '@/ui/theme'

export interface DatePickerProps extends DatePickerOptions {
  /** Its change from false to true opens the picker. */
  show?: boolean
  /** The chosen date, or nothing when the person turned away from the system's dialog. */
  onDateChange: (date?: Date) => void
  /** Asks the screen to set `show` back. */
  onClose: () => void
  disabled?: boolean
}

/** Asks for one day: in the system's dialog, or in a calendar of ours where there is none. */
export function DatePicker({ show = false, onDateChange, onClose, disabled, ...options }: DatePickerProps) {
  const [open, setOpen] = useState(false)
  const before = useRef(show)
  const change = useEffectEvent(onDateChange)

  const begin = useEffectEvent(() => {
    if (disabled) return onClose()
    if (!hasSystemDatePicker) return setOpen(true)
    onClose()
    // The dialog must be gone before the screen answers, perhaps with a dialog of its own.
    void pickDate(options).then((date) => setTimeout(() => change(date), 200))
  })
  useEffect(() => {
    if (show && !before.current) begin()
    before.current = show
  }, [show])

  const close = () => {
    setOpen(false)
    onClose()
  }
  if (!open) return null
  return (
    <ModalTemplate label="Pilih tanggal" visible onBackdropPress={close} onBackButtonPress={close}>
      <View style={[styles.card, appStyles.boxWhite, appStyles.boxShadow]}>
        <MonthCalendar
          {...options}
          onChange={(date) => {
            close()
            onDateChange(date)
          }}
        />
      </View>
    </ModalTemplate>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: { paddingVertical: gutter.large, paddingHorizontal: gutter.small, borderRadius: rounded.base },
})
