import { useEffect, useEffectEvent, useState } from 'react'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useKpbListQuery } from '@/data/queries/vouchers'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { KpbCoupon } from '@/data/records/coupon'
import type { Failure } from '@/data/records/reply'
import { store, useAppSelector } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { isRefusal } from '@/features/motor'
import { formatDate, updateKPBCopywriting } from '@/helpers/dates'
import { useClaimMutation, useOpenBookingQuery } from '../api/coupons'
import type { KpbFormParams } from '../params'
import { checkMileage } from '../rules/coupons'
import { offerLabelScan } from './labelScan'

/** A free service that is being redeemed: for the booking that its motorcycle is at the workshop for. */
export function useClaim(navigation: ScreenNavigation, { engine_number, type: wanted }: NonNullable<KpbFormParams>) {
  const [mileage, setMileage] = useState('')
  const [type, setType] = useState(wanted)
  const { qtrust } = useMdConfig()
  const { mutateAsync: send } = useClaimMutation()
  const { data: booking, error, refetch } = useOpenBookingQuery(engine_number)
  const coupons = useKpbListQuery({ engine_number }).data
  const coupon = coupons?.find((known) => known.type === type)
  const label = updateKPBCopywriting(type)
  const photo = useAppSelector(({ booking: { kpbForm } }) => kpbForm)

  const claim = booking ? [booking.booking_number, engine_number].join() : undefined
  const begin = useEffectEvent(() => {
    // The photo of another motorcycle's odometer must not go along.
    if (store.getState().booking.kpbForm?.claim !== claim) void bookingAction.set({ kpbForm: { init: true, claim } })
  })
  useEffect(() => {
    if (claim) begin()
  }, [claim])

  const claimKpb = async () => {
    if (!booking) return
    const { booking_number, booking_detail } = booking
    try {
      await send({
        booking_number,
        engine_number,
        mileage,
        torve_id: booking_detail?.torve_id,
        service_date: booking_detail?.date_book ?? formatDate(new Date(), 'YYYY-MM-DD'),
        image_url: photo?.upload?.data ?? null,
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
      // Without an answer nobody knows whether the coupon is used now: the form stays, and the next try tells.
      if (isRefusal(error as Failure)) refuse(error as Failure)
      else defaultError(error)
    }
  }

  const refuse = (failure: Failure) =>
    showModal({
      title: 'Oops, Servis Gratis (KPB) kamu tidak dapat digunakan ',
      text:
        failure.msg ||
        'Kilometer atau tanggal penggunaan Servis Gratis (KPB) tidak sesuai. Mohon lanjutkan dengan service regular',
      iconName: 'iconFail',
      buttonText: 'Ok',
      onButtonPress: () => afterModal(() => navigation.navigate('Activity')),
    })

  const afterClaim = () => {
    const finish = () => navigation.navigate('Activity')
    if (!qtrust?.isShow || !booking) return finish()
    offerLabelScan(navigation, booking, finish, { inPlace: true })
  }

  const changeCoupon = () =>
    navigation.navigate('ChangeKpb', {
      motor: { ...booking?.vehicle, engine_number },
      mileage: Number(mileage),
      onChangeKpb: (other: KpbCoupon) => {
        setType(other.type)
        navigation.navigate('KpbForm')
      },
    })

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

  const uploaded = photo?.claim === claim ? photo?.upload?.data : undefined
  return {
    /** Null when the motorcycle has none. */
    booking,
    error,
    refetch,
    label,
    mileage,
    setMileage,
    photo: uploaded,
    workshopCode: coupon?.torve_vtk_code ?? '-',
    isComplete: Boolean(booking && coupons && uploaded) && Number(mileage) > 0,
    submit,
  }
}
