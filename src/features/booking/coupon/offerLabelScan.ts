import type { ScreenNavigation } from '@/data/navigation/feature'
import { afterModal, showModal } from '@/data/queue'
import type { BookingRecord } from '@/data/records/booking'

type Booking = Pick<BookingRecord, 'booking_number' | 'booking_detail'>

/** Asks for the labels on the oil and the parts, which tell whether they are genuine. */
export function offerLabelScan(navigation: ScreenNavigation, booking: Booking, finish: () => void) {
  const { booking_number, booking_detail } = booking
  const branch_code = booking_detail?.workshop_id ?? booking_detail?.torve_id
  showModal({
    popupType: 'bottom-sheet',
    title: 'Scan QR code VTK Oil & Sparepart sekarang',
    text: 'Validasi keaslian oli dan sparepart dengan scan label QR code yang tertera pada kemasan oli atau sparepart',
    iconName: 'scanDefault',
    iconStyle: { width: 200, height: 200 },
    buttonNo: 'Nanti Saja',
    onButtonPressNo: () => afterModal(finish),
    buttonYes: 'Scan QR Code',
    onButtonPressYes: () => {
      if (!branch_code || !booking_number) return
      const scan = { isClaimed: true, branch_code: String(branch_code), booking_number: String(booking_number) }
      afterModal(() => navigation.navigate('CameraOil', scan))
    },
  })
}
