import { useEffect, useEffectEvent, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useKpbListQuery } from '@/data/queries/vouchers'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { KpbCoupon } from '@/data/records/booking'
import type { Failure } from '@/data/records/reply'
import { store, useAppSelector } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import type { BookingState } from '@/data/store/booking'
import { motorBookingSelector, motorDetailSelector } from '@/data/store/selectors'
import { formatDate, updateKPBCopywriting } from '@/helpers/dates'
import { openBookingOf, useClaimMutation } from '../api/coupons'
import type { KpbFormParams } from '../params'
import { checkMileage } from '../rules/coupons'
import { offerLabelScan } from './offerLabelScan'

const engineOf = ({ vehicle, motorDetail }: BookingState) => vehicle?.engine_number ?? motorDetail?.engine_number

/** A page of the motorcycle gives only the coupon; its booking lies where that page has stored it. */
async function takeOver() {
  const state = store.getState()
  await bookingAction.reset()
  await bookingAction.set({
    ...motorBookingSelector.getState(state),
    motorDetail: motorDetailSelector.getState(state).data,
    kpb: state.global.kpbSelect as KpbCoupon,
  })
}

/** A free service that is being redeemed for the booking in the `booking` slice. */
export function useClaim(navigation: ScreenNavigation, params: KpbFormParams) {
  const [mileage, setMileage] = useState('')
  const booking = useAppSelector((state) => state.booking)
  const { qtrust } = useMdConfig()
  const { mutateAsync: send } = useClaimMutation()
  const engine_number = engineOf(booking)

  const begin = useEffectEvent(async () => {
    if (params?.kpbFrom === 'myMotor') await takeOver()
    const { kpbForm, ...present } = store.getState().booking
    if (!engineOf(present)) return navigation.goBack()
    const claim = [present.booking_number, engineOf(present)].join()
    // The photo of another motorcycle's odometer must not go along.
    if (kpbForm?.claim !== claim) await bookingAction.set({ kpbForm: { init: true, claim } })
  })
  useEffect(() => void begin(), [])

  // A check-in tells only the kind of coupon: its limits stand in the list.
  const coupons = useKpbListQuery({ engine_number }).data
  const type = booking.kpb?.type ?? booking.checkIn?.kpb?.type
  const given = booking.kpb?.max_mileage === undefined ? undefined : (booking.kpb as KpbCoupon)
  const coupon = given ?? coupons?.find((known) => known.type === type)
  const label = updateKPBCopywriting(type)

  const claimKpb = async () => {
    const { booking_number, booking_detail, kpbForm } = store.getState().booking
    try {
      await send({
        booking_number,
        engine_number,
        mileage,
        torve_id: booking_detail?.torve_id,
        service_date: booking_detail?.date_book ?? formatDate(new Date(), 'YYYY-MM-DD'),
        image_url: kpbForm?.upload?.data ?? null,
        type,
      })
      await bookingAction.set({ kpbForm: null })
      showModal({
        title: 'Servis Gratis (KPB) Berhasil',
        text: 'Servis Gratis (KPB) kamu telah berhasil dikirim',
        iconName: 'iconSuccess',
        buttonText: 'Ok',
        onButtonPress: () => afterModal(afterClaim),
      })
    } catch (error) {
      refuse(error as Failure)
    }
  }

  const refuse = (error: Failure) => {
    if (error.type === 'session-ended') return
    showModal({
      title: 'Oops, Servis Gratis (KPB) kamu tidak dapat digunakan ',
      text:
        error.msg ||
        'Kilometer atau tanggal penggunaan Servis Gratis (KPB) tidak sesuai. Mohon lanjutkan dengan service regular',
      iconName: 'iconFail',
      buttonText: 'Ok',
      onButtonPress: () => afterModal(() => navigation.navigate('Activity')),
    })
  }

  const afterClaim = () => {
    const finish = () => navigation.navigate('Activity')
    if (!qtrust?.isShow) return finish()
    offerLabelScan(navigation, store.getState().booking, finish)
  }

  const changeCoupon = async () => {
    try {
      const open = await openBookingOf(engine_number)
      if (!open) return defaultError('Motor ini belum memiliki booking')
      navigation.navigate('ChangeKpb', {
        motor: { ...booking.motorDetail, ...booking.vehicle },
        mileage: Number(mileage),
        onChangeKpb: async (kpb: KpbCoupon) => {
          await bookingAction.set({ kpb })
          navigation.navigate('KpbForm')
        },
      })
    } catch (error) {
      defaultError(error)
    }
  }

  const submit = () => {
    const fit = checkMileage(Number(mileage), coupon, coupons)
    if (fit === 'fits')
      showModal({
        title: `Klaim ${label} Kamu`,
        text: 'Penukaran Hanya oleh \n Service Advisor (SA)/Front Desk',
        iconName: 'iconSuccess',
        hasSliderBtn: true,
        onButtonPress: claimKpb,
        footerText: 'Tidak nanti saja',
        footerAction: hideModal,
      })
    else if (fit === 'noneLeft')
      showModal({
        title: 'Tidak ada Servis Gratis (KPB) yang tersedia',
        text: 'Kamu sudah tidak dapat menggunakan Servis Gratis (KPB). Silakan lanjut tanpa menggunakan Servis Gratis (KPB).',
        iconName: 'iconFail',
        buttonText: 'Lanjut',
        onButtonPress: () => afterModal(() => navigation.navigate('Dashboard')),
      })
    else
      showModal({
        title: 'Servis Gratis (KPB) tidak dapat digunakan',
        text: `Kilometer motor terakhir melebihi syarat batas kilometer penggunaan ${label}. Pastikan kilometer telah sesuai dengan yang tertera pada speedometer.`,
        iconName: 'iconFail',
        buttonNo: 'Ganti Servis Gratis (KPB)',
        onButtonPressNo: () => afterModal(changeCoupon),
        buttonYes: 'Ubah Kilometer',
      })
  }

  const { camera, upload } = booking.kpbForm ?? {}
  return {
    booking,
    label,
    mileage,
    setMileage,
    photo: upload?.data,
    workshopCode:
      [booking.kpb, booking.kpbSelected, booking.checkIn?.kpb].find((known) => known?.torve_vtk_code)?.torve_vtk_code ??
      '-',
    isComplete: Boolean(upload?.data && camera?.uri) && Number(mileage) > 0,
    submit,
  }
}
