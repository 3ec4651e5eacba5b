import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { refreshTransferMotorCardDashboard } from '@/data/queries/transferMotor'
import { bookingsChanged } from '@/features/booking'
import { motorsChanged } from '@/features/motor'

/** A motorcycle may have changed hands, and what was booked for it is off: everything that shows them asks again. */
export function transferDecided() {
  void refreshTransferMotorCardDashboard()
  void motorsChanged()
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
