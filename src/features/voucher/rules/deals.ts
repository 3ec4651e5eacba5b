import type { DealRecord } from '@/data/records/voucher'
import { normalizeBoolean } from '@/helpers/params'

/** The flash sale that a deal is in, or will be in, as long as something is left. */
export function openFlashSale({ is_flashsale, flashsale }: DealRecord) {
  return normalizeBoolean(is_flashsale) && flashsale && flashsale.stock > 0 ? flashsale : undefined
}

const runningSale = (deal: DealRecord) => {
  const sale = openFlashSale(deal)
  return sale?.status === 1 ? sale : undefined
}

/** The price in points that a deal's page shows. */
export function shownPrice(deal: DealRecord): number {
  const sale = runningSale(deal)
  return (sale ? sale.value : deal.point) ?? 0
}

/** The points that somebody must have to buy it. */
export const neededPoints = (deal: DealRecord): number => runningSale(deal)?.value || deal.point || 0

/** How much of what there was is sold, in per cent. */
export const soldShare = ({ sold = 0, stock = 0 }: { sold?: number; stock?: number }): number =>
  stock + sold > 0 ? (sold / (stock + sold)) * 100 : 0

/** What is left of a countdown that was counted from its answer's arrival. */
export const secondsLeft = (countdown: number, arrivedAt: number): number => countdown - (Date.now() - arrivedAt) / 1000
