import { queryOptions, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { lookNow } from '@/data/queries/queryClient'
import { DEAL, FLASH_SALE, flashSalesChanged, vouchersChanged } from '@/data/queries/vouchers'
import type { DealRecord, PointPurchase } from '@/data/records/voucher'
import { dataOf } from '@/data/services/answer'
import { pointsChanged } from '@/features/membership'

type Id = number | string

const dealQuery = (id?: Id) =>
  queryOptions({
    queryKey: [DEAL, String(id)],
    queryFn: () => dataOf(FETCH.getVoucherDetail({}, {}, id)),
  })

/** One deal. What is known of it already is shown until its answer comes. */
export function useDeal(id?: Id, known?: DealRecord) {
  const query = useQuery({ ...dealQuery(id), enabled: id !== undefined })
  return { ...query, deal: query.data ?? known }
}

/** Points went, vouchers came: all pages that show either ask again, and so do those that show what is left. */
function dealsTraded() {
  pointsChanged()
  vouchersChanged()
  flashSalesChanged()
}

/** Lets the pages know whatever comes back: after a lost answer nobody can tell whether it was done. */
const trading =
  <Input extends unknown[], Result>(trade: (...input: Input) => Promise<Result>) =>
  (...input: Input) =>
    blocking(trade)(...input).finally(dealsTraded)

export const dealRequests = {
  /** As it is at this moment: the pages that show it know it then, too. */
  look: (id: Id) => lookNow(dealQuery(id)),
  buy: trading((purchase: PointPurchase) => FETCH.redeemWithPoints({}, purchase)),
  takeWithCode: trading((item_id: number, code: string) => FETCH.redeemDealCode({}, { item_id, code })),
  spend: trading((inventory_id: Id) => FETCH.redeemManual({}, { inventory_id })),

  search: blocking((code: string) => FETCH.searchDeal({}, { code })),
  checkStock: blocking((flashsale_id: Id, item_id: Id) => FETCH.flashsaleCheckStock({}, { flashsale_id, item_id })),
  /** `item_id` is the entry's in that flash sale. */
  rememberMe: blocking(async (flashsale_id: Id, item_id: Id) => {
    await FETCH.setFlashSaleRememberMe({}, { flashsale_id, item_id })
    await flashSalesChanged()
  }),
}

export type TakenDeal = Awaited<ReturnType<typeof dealRequests.takeWithCode>>

/** The flash sales that run and come. */
export const useFlashSaleMenu = () =>
  useQuery({
    queryKey: [FLASH_SALE, 'menu'],
    queryFn: async () => (await FETCH.getFlashSaleMenu()).data ?? [],
  })

interface FlashSaleQuestion {
  flashsale_id?: Id
  category_id?: Id
  search?: string
}

/** What one category of a flash sale offers. */
export const useFlashSaleItems = ({ flashsale_id, category_id, search }: FlashSaleQuestion) =>
  useQuery({
    queryKey: [FLASH_SALE, 'items', String(flashsale_id), String(category_id), search],
    queryFn: async () =>
      (await FETCH.getFlashSaleItem({}, { flashsale_id, category_id, ...(search && { search }) })).data ?? [],
    enabled: flashsale_id !== undefined && category_id !== undefined,
  })
