import { useEffect, useEffectEvent, useRef } from 'react'
import { useNavigation } from '@/data/navigation/useNavigation'
import { afterModal, showModal } from '@/data/queue'
import { openVouchers } from '@/features/booking'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import type { VisitRecord } from '../api/visit'
import type { VisitVouchers } from './useVisitVouchers'

const MISSED = {
  checkin: {
    title: 'Ada Voucher Yang Tidak \nDapat Digunakan. Yuk\n Ganti Voucher!',
    text: 'Anda bisa mengganti voucher untuk mendapatkan potongan diskon maksimal',
  },
  checkout: {
    title: 'Ada Voucher Yang Tidak Dapat Digunakan. Yuk Ganti Voucher',
    text: 'Anda bisa menggantikan voucher untuk mendapatkan potongan diskon maksimal',
  },
}

const offerVouchers = (open: () => void) =>
  showModal({
    title: 'Kamu punya voucher servis nih!',
    text: 'Yuk gunakan voucher servis yang kamu miliki sekarang',
    iconName: 'img-get-voucher',
    buttonNo: 'Lewati',
    buttonYes: 'Gunakan',
    onButtonPressYes: () => afterModal(open),
  })

const askForOthers = (state: keyof typeof MISSED, open: () => void) =>
  showModal({
    ...MISSED[state],
    popupType: 'bottom-sheet',
    iconName: 'img-question',
    buttonNo: 'Lanjutkan',
    buttonYes: 'Ganti Voucher',
    onButtonPressYes: () => afterModal(open),
  })

/** The service costs too little for a voucher that it has. */
const isMissed = (record?: VisitRecord) =>
  record?.msv_fullfilled !== undefined && record.msv_fullfilled !== null && Number(record.msv_fullfilled) === 0

/** Speaks of a booking's vouchers once, while the person can still do something about them. */
export function useVoucherNotices(
  record: VisitRecord | undefined,
  { state, vouchers, totalVoucher, canChange, pickerParams }: VisitVouchers,
  isTheTime: boolean,
) {
  const navigation = useNavigation()
  const saidOf = useRef<string>(undefined)
  const canAct = useIsInFront() && isTheTime && canChange
  const hasMissed = canAct && isMissed(record)
  const canHave = canAct && Boolean(totalVoucher) && !vouchers.length

  const speak = useEffectEvent(() => {
    if (saidOf.current === record?.booking_number) return
    saidOf.current = record?.booking_number
    const open = () => openVouchers(navigation, pickerParams)
    if (hasMissed) askForOthers(state, open)
    else offerVouchers(open)
  })
  useEffect(() => {
    if (hasMissed || canHave) speak()
  }, [hasMissed, canHave])
}
