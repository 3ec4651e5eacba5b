import type { DealRecord } from '@/data/records/voucher'

/** What becomes of a deal that a code has found: points at once, one more voucher, or an order that uses it right away. */
export type Taking = 'points' | 'keep' | 'use'

/** Which of these the buttons of such a deal offer. */
export function takingOf({ type, redeem_type }: DealRecord): { btnText: string; main: Taking; save?: Taking } {
  if (type === 'point') return { btnText: 'Ambil Poin', main: 'points' }
  if (redeem_type === 'qr') return { btnText: 'AMBIL', main: 'keep' }
  return { btnText: 'Gunakan', main: 'use', save: 'keep' }
}
