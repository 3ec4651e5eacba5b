import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert } from '@/data/popups'
import { useMdConfig } from '@/data/queries/useMdConfig'
import type { TimeSlot } from '@/data/records/booking'
import type { Failure } from '@/data/records/reply'
import { store, useAppSelector } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { localCalendar } from '@/device/apps/calendar'
import { useNeeded } from '@/features/motor'
import { formatDate } from '@/helpers/dates'
import { DatePicker } from '@/ui/fields/dates/DatePicker'
import { InputTouch } from '@/ui/fields/InputTouch'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { bookingsChanged } from '../api/keys'
import { useSlotsQuery } from '../api/slots'
import { SlotGrid } from '../components/SlotGrid'
import type { ScheduleParams } from '../params'
import { bookingTypeValue } from '../rules/places'
import { bookingEvent, dateWindow, dayOf, isFree, slotNamed, slotOf, timeOf } from '../rules/schedule'

/** Moves the booking, then its entry in the phone's calendar: a refusal leaves both where they were. */
const move = blocking(async (date: string, slot: Partial<TimeSlot>) => {
  const { booking_number, calendar_event_id: id } = store.getState().booking
  await FETCH.rescheduleBooking(
    { requestName: 'reschedulebooking' },
    { booking_number, date, pit_id: slot.pit_id ?? null, discount: slot.discount ?? 0, time: slot.time ?? null },
  )
  if (id) await localCalendar.addCalendarEvent(bookingEvent(date, { id: String(id) }))
})

/** Another day and time: for a booking that exists, or for whoever asked for one. */
export function BookingDateContainer({ navigation, route }: ScreenProps<ScheduleParams>) {
  const booking = useAppSelector((state) => state.booking)
  const [start] = useState(() => ({
    isMove: Boolean(booking.isReschedule),
    schedule: booking.schedule,
    torve: booking.torveSelected,
  }))
  const { isMove, schedule, torve } = start
  useNeeded(navigation, torve)
  const [isOpen, setOpen] = useState(false)
  const [day, setDay] = useState(schedule?.date || undefined)
  const [picked, setPicked] = useState<Partial<TimeSlot> | null>(isMove ? null : slotOf(schedule))
  const [isAsked, setAsked] = useState(false)
  const slots = useSlotsQuery({ torveId: booking.torveSelected?.id, day, type: bookingTypeValue(booking) })
  const times = slots.data?.data
  // The time that the booking has now is chosen until somebody looks at another day.
  const wanted = picked ?? (isMove && !isAsked ? slotNamed(times, timeOf(schedule)) : null)
  // Somebody else may have taken it by now.
  const slot = picked && times && !isFree(times, picked) ? null : wanted

  // Whoever turns back has moved nothing: the next visit to this page begins as any other.
  useEffect(() => () => void bookingAction.set({ isReschedule: false }), [])

  const chooseDay = (date?: Date) => {
    if (!date) return
    // The same day once more: its times are asked for again.
    if (dayOf(date) === day) void slots.refetch()
    setDay(dayOf(date))
    setPicked(null)
    setAsked(true)
  }
  const submit = async () => {
    if (!day || !slot) return
    if (!isMove) {
      route.params?.selectSchedule?.(new Date(`${day}T00:00`), slot as TimeSlot)
      navigation.goBack()
      return
    }
    try {
      await move(day, slot)
      void bookingsChanged()
      await bookingAction.reset()
      navigation.navigate('Activity')
    } catch (error) {
      const { msg, status } = (error ?? {}) as Failure
      alert('Terjadi kesalahan', msg || 'Silakan coba lagi')
      // Without an answer the time may be gone because this very booking has it: it stays chosen for another try.
      if (status !== undefined) void slots.refresh()
    }
  }

  return (
    <FormTemplate
      navigation={navigation}
      headerOptions={{ title: isMove ? 'Ganti Jadwal' : 'Pilih Jadwal', back: true }}
      footerOptions={{
        position: 'fixed',
        button: [{ text: 'Lanjut', full: true, disabled: !slot, onPress: submit }],
      }}
    >
      <View style={styles.page}>
        <Text semibold size16 black role="heading" aria-level={1}>
          Pilih jadwal yang diinginkan
        </Text>
        <InputTouch
          label="Jadwal Servis"
          placeholder="Pilih Hari/Tanggal"
          iconName="iconDateRed"
          value={day && formatDate(day, 'dddd, DD MMMM YYYY')}
          onPress={() => setOpen(true)}
        />
        <DatePicker
          show={isOpen}
          value={day ? new Date(`${day}T00:00`) : new Date()}
          {...dateWindow(useMdConfig())}
          mode="date"
          onClose={() => setOpen(false)}
          onDateChange={chooseDay}
        />
        <SlotGrid slots={slots} selected={slot} onSelect={setPicked} heading="Pilih Jam" />
      </View>
    </FormTemplate>
  )
}

const styles = StyleSheet.create({ page: { gap: appMetrics.gutter.base, padding: appMetrics.gutter.base } })
