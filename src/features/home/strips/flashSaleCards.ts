import type { FlashSaleItemRecord } from '@/data/records/flashSale'
import { productCard, voucherCard } from '@/features/voucher'

/** Returns the props in which the smaller cards of the home page differ from those of the flash sale page. */
function homeCardTexts({ stock, sold }: FlashSaleItemRecord, isComingSoon: boolean, soldShare: number) {
  const isSoldOut = !isComingSoon && Number(stock) <= 0
  return {
    isLanding: false,
    barLabel: isSoldOut ? 'Stok Habis' : `${sold ?? 0} Terjual`,
    percentageBar: isSoldOut ? 100 : soldShare,
  }
}

export function flashItemCard(offer: FlashSaleItemRecord, isComingSoon: boolean) {
  const card = productCard(offer, isComingSoon)
  const price = isComingSoon ? `Rp ${offer.masking_value ?? ''}` : card.price
  return { ...card, ...homeCardTexts(offer, isComingSoon, card.percentageBar), price }
}

export function flashVoucherCard(offer: FlashSaleItemRecord, isComingSoon: boolean) {
  const card = voucherCard(offer, isComingSoon)
  const poin = isComingSoon ? `${offer.masking_value ?? ''} poin` : card.poin
  return { ...card, ...homeCardTexts(offer, isComingSoon, card.percentageBar), poin }
}
