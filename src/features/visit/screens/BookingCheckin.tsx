import { useEffect, useEffectEvent } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { errorTexts } from '@/data/popups'
import { hideModal } from '@/data/queue'
import { bookingService } from '@/data/services/bookingService'
import { store } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { useBack } from '@/device/system/back'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import type { VisitRecord } from '../api/visit'
import { useCheckInVoucherConfirmation } from '../checkin/useCheckInVoucherConfirmation'
import { atWorkshop, type VisitParams } from '../rules/target'
import { useVisit } from '../useVisit'

/** What the claim of a free service and the scan of the labels go on with. An answer to the check-in has it already. */
function useCheckInRecord(record?: VisitRecord) {
  const begin = useEffectEvent(() => {
    if (!record || store.getState().booking.checkIn) return
    const [nextSparepart = record.booking_detail?.work_list?.regular?.sparepart?.[0] ?? null] = record.sparepart ?? []
    void bookingAction.set({ checkIn: { kpb: record.kpb_data ?? record.kpb }, nextSparepart, nextScanNumber: 1 })
  })
  const number = record?.booking_number
  useEffect(() => {
    if (number) begin()
  }, [number])
}

/** The workshop has checked the motorcycle in. */
export function BookingCheckinContainer({ navigation, route }: ScreenProps<VisitParams>) {
  const { record, target, error, refetch } = useVisit(atWorkshop(route.params))
  useCheckInRecord(record)
  const { getFooterOptions, openActivity } = useCheckInVoucherConfirmation(record, navigation)
  useBack(() => {
    if (!navigation.isFocused()) return false
    openActivity()
    return true
  })
  useEffect(() => {
    hideModal()
    if (target.id) bookingService.saveCheckInOpened(target.id)
  }, [target.id])

  if (!target.id) return <LeavePage />
  return (
    <ConfirmationTemplate
      imgName="iconMotorSuccess"
      title="Check-in Berhasil"
      description={error ? errorTexts(error).text : 'Terimakasih telah servis di TORVE'}
      footerTransparent
      footerOptions={{
        button: [
          ...(error ? [{ text: 'Coba Lagi', full: true, bordered: true, onPress: () => refetch() }] : []),
          ...(error ? [{ text: 'Selesai', full: true, onPress: openActivity }] : getFooterOptions()),
        ],
      }}
    />
  )
}
