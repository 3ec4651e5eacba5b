import { costs, payAsAgreed } from '@/data/agreed'
import { RootNavigation } from '@/data/navigation/root'
import { errorTexts } from '@/data/popups'
import { afterModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import type { TopupOrder } from '@/data/records/voucher'
import { isUnanswered } from '@/data/request/errors'
import { isOpenTry, isSecondTry } from '@/data/request/once'
import { formatPrice, inPoints } from '@/helpers/numbers'
import { oneAtATime } from '@/helpers/oneAtATime'
import { buyTopup, lookAtTopup } from '../api/topup'
import { type TopupSheetData, TopupSummary } from './TopupSummary'

/** Without an answer, whether the points are gone is open: the page must neither deny nor tell it. */
function unknownEnd(error: unknown) {
  const { title, text } = errorTexts(error)
  return { title, msg: text }
}

const boughtBy = ({ value, phone_number, point }: TopupOrder) =>
  `${formatPrice(value)} untuk ${phone_number}, ${inPoints(point)}`

const onlyOne = oneAtATime()

/**
 * Exchanges points for credit, once however often it is asked for meanwhile, and shows what came of it. The id is that of
 * the e-wallet which sells it; phone credit has none.
 */
export const handleTopupAction = (order: TopupOrder, walletId?: number | string) =>
  onlyOne(async () => {
    let agreed = order
    try {
      await payAsAgreed({
        agreed,
        look: async () =>
          (await isSecondTry('redeemDigitalProduct', order, boughtBy(order))) ? order : lookAtTopup(order, walletId),
        terms: ({ point, value }) => ({ Harga: costs(point, inPoints(point)), Nominal: formatPrice(value) }),
        pay: async (wanted) => {
          agreed = wanted
          const fetchResponse = await buyTopup(agreed)
          RootNavigation.navigate('TopupConfirmation', { type: 'success', fetchResponse })
        },
      })
    } catch (error) {
      RootNavigation.navigate('TopupConfirmation', {
        type: 'failed',
        fetchResponse:
          isUnanswered(error as Failure) || isOpenTry('redeemDigitalProduct', agreed)
            ? unknownEnd(error)
            : (error as Failure),
        tryAgainAction: () => handleTopupAction(agreed, walletId),
      })
    }
  })

/** Shows what is exchanged for what, and for whom, before any point is spent. */
export function confirmTopup(choice: TopupSheetData) {
  const { id, product_id, code, value, point } = choice.nominal
  showModal({
    popupType: 'bottom-sheet',
    resizeMode: 'contain',
    adContent: <TopupSummary {...choice} />,
    buttonNo: 'Ubah',
    buttonYes: 'Tukarkan',
    onButtonPressYes: () =>
      afterModal(
        () =>
          void handleTopupAction(
            { id, product_id, code, value, point, phone_number: choice.phoneNumber },
            choice.walletId,
          ),
      ),
  })
}
