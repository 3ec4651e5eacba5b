import { formatCurrency } from '@/helpers/numbers'

/** What a friend's registration earns, in words; nothing where no points are set. */
export function referralPoints(activities: { code: string; point?: number | string }[]): string | undefined {
  const point = activities.find(({ code }) => code === 'customer-referral')?.point
  return point && point !== '-' && Number(point) !== 0 ? formatCurrency(point) : undefined
}
