import { formatPoints } from '@/helpers/numbers'

/** Returns what is lost with an account: the terms from the help centre, and the user's own points among them. */
export function deletionTerms(content: string[], point?: number): string[] {
  if (point === undefined) return content
  const rewards = `Promo & Rewards (jika ada): Promo, Voucher, Tier Membership, Promo Quest, ${formatPoints(point)} Poin Kirava kamu, Hadiah, dan Wrapped Journey`
  return [...content.slice(0, 2), rewards, ...content.slice(2)]
}
