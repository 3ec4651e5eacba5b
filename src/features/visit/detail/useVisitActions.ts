import { useNavigation } from '@react-navigation/native'
import { FETCH } from '@/data/fetch'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { alert, defaultError } from '@/data/popups'
import { afterModal, showModal } from '@/data/queue'
import type { VoucherRecord } from '@/data/records/voucher'
import { store } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { bookingsChanged, bookingTypeValue } from '@/features/booking'
import { normalizeBoolean } from '@/helpers/params'
import type { VisitRecord } from '../api/visit'
import { canStillScan } from '../rules/payment'

const BLOCK = { showLoading: true, loadingType: 'block' } as const

/** What the person can do about a booking. */
export function useVisitActions() {
  const navigation = useNavigation<ScreenNavigation>()

  const handleCancel = () => navigation.navigate('BookingCancelConfirmation')

  /** Without a code that can still be paid, a way of paying is chosen first. */
  const handleDp = async ({ booking_detail: order, payment }: VisitRecord) => {
    await bookingAction.set({
      torveSelected: { name: order?.torve },
      schedule: { date: order?.date_book, time: { time: order?.time_slot } },
    })
    const isDown = payment?.type === 'dp'
    if (canStillScan(payment)) navigation.navigate(isDown ? 'BookingDp' : 'BookingPayment')
    else navigation.navigate(isDown ? 'BookingDpSelectPayment' : 'BookingSelectPayment')
  }

  const openSchedule = async (booking: VisitRecord) => {
    const { torve_id: id, date_book: date, time_slot: time } = booking.booking_detail ?? {}
    await bookingAction.set({
      torveSelected: { id },
      bookingType: { value: bookingTypeValue(booking) as 'bengkel' | 'rumah' },
      isReschedule: true,
      booking_number: booking.booking_number,
      schedule: { date, time },
    })
    navigation.navigate('BookingScheduleDate')
  }

  const handleChangeSchedule = (booking: VisitRecord) => {
    if (!normalizeBoolean(booking.is_avail_reschedule)) {
      alert(
        booking.msg_error_schedule_title || 'Terjadi Kesalahan',
        booking.msg_error_schedule_description || 'Jadwal ganti melebihi batas',
        booking.msg_error_schedule_icon || 'iconFail',
        booking.msg_error_schedule_button_text || 'OK',
      )
      return
    }
    if (!normalizeBoolean(booking.show_reschedule)) return openSchedule(booking)
    const { title, description, icon_name, button_no, button_yes } = booking.reschedule ?? {}
    showModal({
      title: title || 'Yakin mau ganti jadwal?',
      text: description || 'Kamu hanya punya 1 kesempatan untuk mengganti jadwal',
      iconName: icon_name || 'iconPending',
      buttonNo: button_no || 'TIDAK',
      buttonYes: button_yes || 'YA',
      onButtonPressYes: () => afterModal(() => openSchedule(booking)),
    })
  }

  /** The vouchers that were chosen on the phone go along. */
  const handleCheckIn = async ({ booking_number = '', kpb = null }: VisitRecord) => {
    const voucher = (store.getState().userFlow.userSelectedVouchers ?? []) as VoucherRecord[]
    try {
      const reply = await FETCH.checkIn({ ...BLOCK, requestName: 'bookingCheckin' }, { booking_number, kpb, voucher })
      const [nextSparepart = null] = (reply.sparepart as string[] | undefined) ?? []
      await bookingAction.set({ checkIn: reply.data, nextSparepart, nextScanNumber: 1 })
      navigation.navigate('BookingCheckin', { id: booking_number })
    } catch (error) {
      defaultError(error)
    } finally {
      // Also what was refused: the workshop may have gone on meanwhile.
      void bookingsChanged()
    }
  }

  const handleEmergencyCheckInConfirm = async ({ id: service_id }: VisitRecord) => {
    try {
      await FETCH.postCheckinEmergency({ ...BLOCK, requestName: 'emergencyCheckIn' }, { service_id })
    } catch (error) {
      defaultError(error)
    } finally {
      void bookingsChanged()
    }
  }

  return { handleCancel, handleDp, handleChangeSchedule, handleCheckIn, handleEmergencyCheckInConfirm }
}
