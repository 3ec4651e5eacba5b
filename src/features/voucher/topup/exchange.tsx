import { RootNavigation } from '@/data/navigation/root'
import { errorTexts } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import type { TopupNominal, TopupOrder } from '@/data/records/voucher'
import { isLost } from '@/data/request/once'
import { buyTopup } from '../api/topup'
import type { TopupKind } from '../rules/topup'
import { TopupSummary } from './TopupSummary'

let isRunning = false

/** Exchanges points for credit, once however often it is asked for meanwhile, and shows what came of it. */
export async function handleTopupAction(order: TopupOrder) {
  if (isRunning) return
  isRunning = true
  try {
    const fetchResponse = await buyTopup(order)
    RootNavigation.navigate('TopupConfirmation', { type: 'success', fetchResponse })
  } catch (error) {
    RootNavigation.navigate('TopupConfirmation', {
      type: 'failed',
      // Whether the points are gone is open then, and the page must not deny it.
      fetchResponse: isLost(error as Failure) ? { msg: errorTexts(error).text } : (error as Failure),
      tryAgainAction: () => handleTopupAction(order),
    })
  } finally {
    isRunning = false
  }
}

export interface TopupSheetData {
  kind: TopupKind
  nominal: TopupNominal
  phoneNumber: string
  /** The operator's or e-wallet's logo. */
  image?: string
}

/** Shows what is exchanged for what, and for whom, before any point is spent. */
export function confirmTopup(choice: TopupSheetData) {
  const { id, product_id, code, value, point } = choice.nominal
  showModal({
    popupType: 'bottom-sheet',
    resizeMode: 'contain',
    adContent: <TopupSummary {...choice} />,
    buttonNo: 'Ubah',
    onButtonPressNo: hideModal,
    buttonYes: 'Tukarkan',
    onButtonPressYes: () =>
      afterModal(
        () => void handleTopupAction({ id, product_id, code, value, point, phone_number: choice.phoneNumber }),
      ),
  })
}
