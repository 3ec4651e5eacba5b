import { costs, gains, payAsAgreed } from '@/data/agreed'
import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { customNavigate } from '@/data/navigationHelpers'
import { alert, defaultError } from '@/data/popups'
import { flashSalesChanged } from '@/data/queries/vouchers'
import { afterModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import type { DealRecord, PointPurchase } from '@/data/records/voucher'
import { tellsNothing } from '@/data/request/errors'
import { isSecondTry } from '@/data/request/once'
import { userAction } from '@/data/store/actions'
import { isPinEnabledFromSetting, navigateToKiravaPinWithValidation, type PinProof } from '@/features/account'
import { NavType } from '@/helpers/enums'
import { inPoints } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { dealRequests } from '../api/deals'
import { neededPoints } from '../rules/deals'
import { lastDayOf } from '../rules/entries'
import { isTooDear } from '../rules/topup'

/** A deal, and what it costs this person in points. */
interface Offer {
  deal: DealRecord
  price: number
}

/** What the person is offered now. A flash sale may be over for them alone: then the usual price holds. */
async function lookAtOffer(purchase: PointPurchase): Promise<Offer> {
  const deal = await dealRequests.look(purchase.item_id)
  const price = neededPoints(deal)
  if (!normalizeBoolean(deal.is_product_flashsale)) return { deal, price }
  try {
    await checkStock(deal, purchase)
  } catch (error) {
    if (isOverForPerson(error as Failure)) return { deal, price: deal.point ?? 0 }
    // Some backends check no deals for games: what the deal says counts.
    if (!tellsNothing(error as Failure)) throw error
  }
  return { deal, price }
}

const isOverForPerson = ({ data }: Failure) => data?.stock === 0 || data?.flashsale_order === 1

/** Rejects once the flash sale is over for this person. Their own purchase doesn't end it while its answer is missing. */
const checkStock = (deal: DealRecord, purchase: PointPurchase) =>
  dealRequests.checkStock(deal.flashsale?.flash_sale_id ?? '', deal.id).catch(async (failure: Failure) => {
    if (failure.data?.flashsale_order !== 1 || !(await isSecondTry('redeemWithPoints', purchase))) throw failure
  })

interface Road {
  /** What the person has said yes to. */
  agreed: Offer
  isOnForm: boolean
  customNextCta?: string
}

/** Buys once the PIN is there. Whatever goes wrong is told on the page beneath the PIN's. */
async function redeem(purchase: PointPurchase, road: Road, proof?: PinProof) {
  try {
    const isBought = await payAsAgreed({
      agreed: road.agreed,
      look: () => lookAtOffer(purchase),
      terms: ({ deal, price }) => ({
        Harga: costs(price, inPoints(price)),
        'Masa berlaku': gains(Date.parse(deal.expiry_date ?? ''), lastDayOf(deal)),
      }),
      pay: async (offer) => {
        road.agreed = offer
        const { point } = await dealRequests.buy({ ...purchase, ...(proof && { pin: proof.pin }) })
        if (point) userAction.set({ showVoucherPoint: point })
        RootNavigation.navigate('VoucherSuccess')
      },
    })
    if (!isBought && proof) RootNavigation.pop()
  } catch (error) {
    // What was typed into a form is not to be lost.
    if (proof || !road.isOnForm) RootNavigation.pop()
    defaultError(error)
  }
}

/** Asks for the PIN where this dealer wants one, and buys. */
const pay = blocking(async (purchase: PointPurchase, road: Road) => {
  const { isPinEnabled, pinSetting } = isPinEnabledFromSetting()
  try {
    await navigateToKiravaPinWithValidation({
      disabled: !isPinEnabled || !pinSetting.pinVoucher,
      customNextCta: road.customNextCta,
      usecase: 'buy-voucher',
      code: String(purchase.item_id),
      successCallback: (proof) => redeem(purchase, road, proof),
    })
  } catch (error) {
    defaultError(error)
  }
})

const redeemPoint = (deal: DealRecord, price = neededPoints(deal)) =>
  pay({ item_id: deal.id }, { agreed: { deal, price }, isOnForm: false, customNextCta: 'Lanjut' })

/** For a game, with the account that it is for. That may have to be corrected after another price was agreed to. */
export function buyForGame(deal: DealRecord) {
  const road: Road = { agreed: { deal, price: neededPoints(deal) }, isOnForm: true }
  return (purchase: PointPurchase) => pay(purchase, road)
}

function isAffordable(price: number, userPoints?: number) {
  if (!isTooDear(price, userPoints)) return true
  alert('Poin Belum Cukup', 'Poin kamu tidak cukup untuk ditukarkan', 'iconKiravaFailed')
  return false
}

/** A flash sale may be over for this person: then the usual price is offered. */
async function checkFlashSaleStock(deal: DealRecord, userPoints?: number) {
  try {
    await checkStock(deal, { item_id: deal.id })
  } catch (error) {
    const { data, message } = error as Failure
    const usual = deal.point ?? 0
    const offer = (title: string, text: string) =>
      showModal({
        title,
        text: `${text}\n\nHarga biasa: ${inPoints(usual)}`,
        iconName: 'img-order-warning',
        buttonYes: 'Lanjut Beli',
        buttonNo: 'Kembali',
        onButtonPressYes: () => afterModal(() => isAffordable(usual, userPoints) && redeemPoint(deal, usual)),
      })
    if (data?.stock === 0) return offer('Oops! Stok item habis', String(message))
    if (data?.flashsale_order === 1)
      return offer(
        'Item ini sudah berlaku harga normal',
        'Maaf, item ini sudah kamu beli dengan harga flash sale sebelumnya. Kamu bisa lanjut beli dengan harga biasa tanpa flash sale ya.',
      )
    // A sale that has just ended leaves another price behind.
    void flashSalesChanged()
    return alert('Terjadi Kesalahan', String(message), 'iconFail')
  }
  await redeemPoint(deal)
}

/** Leads from a yes to the deal in one's hands. Settles once another page or a popup has taken over. */
export async function handleReedemWithPoint(deal: DealRecord, userPoints?: number): Promise<void> {
  // A first try whose answer got lost may have taken the points: they aren't needed twice.
  const isPaid = await isSecondTry(
    'redeemWithPoints',
    { item_id: deal.id },
    `${deal.name}, ${inPoints(neededPoints(deal))}`,
  )
  if (!isPaid && !isAffordable(neededPoints(deal), userPoints)) return
  if (deal.type === 'game') RootNavigation.navigate('VoucherGame', { data: deal })
  else if (normalizeBoolean(deal.is_product_flashsale)) await checkFlashSaleStock(deal, userPoints)
  else await redeemPoint(deal)
}

/** Home, with one's own vouchers open. */
export const openOwnVouchers = () =>
  customNavigate(null, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'Promo_landing'],
    nextParams: { tabIndex: 1 },
    customIndex: 1,
  })
