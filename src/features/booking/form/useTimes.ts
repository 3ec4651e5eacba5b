import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { alert } from '@/data/popups'
import { useAppSelector } from '@/data/store'
import { useSlotsQuery } from '../api/slots'
import { chooseSlot } from '../rules/form'
import { bookingTypeValue } from '../rules/places'
import { slotOf } from '../rules/schedule'
import { change } from './useBookingForm'

/** The times of the chosen day. One that somebody else has taken meanwhile has to be chosen anew. */
export function useTimes(page: number) {
  const booking = useAppSelector((state) => state.booking)
  const { torveSelected: torve, schedule } = booking
  const slots = useSlotsQuery({ torveId: torve?.id, day: schedule?.date, type: bookingTypeValue(booking) })
  // The pages above go on with the time as it is: they say themselves when it can't be had.
  const isFocused = useIsFocused()
  const look = useEffectEvent(() => void slots.refresh())
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back to a page sees what is free now
  useEffect(() => {
    if (isFocused) look()
  }, [isFocused, page])

  const isGone = slots.isGone(slotOf(schedule))
  const chooseAnew = useEffectEvent(() => {
    void change((present) => chooseSlot(present, null))
    // The form leads back to its first page.
    if (page > 0) alert('Jadwal yang kamu pilih sudah tidak tersedia', 'Pilih jadwal lain, ya.')
  })
  useEffect(() => {
    if (isGone && isFocused) chooseAnew()
  }, [isGone, isFocused])
  return slots
}
