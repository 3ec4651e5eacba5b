import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { UPCOMING_BOOKINGS } from '@/data/queries/bookings'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { refreshTransferMotorCardDashboard } from '@/data/queries/transferMotor'
import type { BookingRecord } from '@/data/records/booking'
import { bookingsChanged, followInCalendar } from '@/features/booking'
import { motorsChanged } from '@/features/motor'

/** A motorcycle may have changed hands, and what was booked for it is off: everything that shows them asks again. */
export function transferDecided() {
  void refreshTransferMotorCardDashboard()
  void motorsChanged()
  const booked = rodanaQueryClient.getQueryData<BookingRecord[]>(UPCOMING_BOOKINGS.queryKey) ?? []
  for (const { booking_number } of booked) void followInCalendar(String(booking_number))
  void bookingsChanged()
}

/** The owner's word. A refusal, or a lost answer, may mean that it has been given already. */
export const decideTransfer = blocking((id: number, status: 'approve' | 'reject') =>
  FETCH.transferProcess({}, { id, status }).finally(transferDecided),
)

/** Asks the owner for the motorcycle; the photo shows that the papers are in the asking person's hands. */
export async function requestTransfer(engine_number = '', stnk_photo: string) {
  await FETCH.transferMotorSubmit(
    {
      showLoading: true,
      loadingType: 'block',
      showAlertWhenError: false,
    },
    { engine_number, stnk_photo },
  )
  void refreshTransferMotorCardDashboard()
}
