import { useQuery } from '@tanstack/react-query'
import { gamificationService } from '@/data/services/gamificationService'
import type { TipsType } from '@/helpers/enums'

/** What there is to read about, and how much of it. */
export const useTipsCategories = () =>
  useQuery({ queryKey: ['dashboard', 'tipsCategories'], queryFn: gamificationService.getTriviaTipsCategories })

/** Whether there is anything to read about this, also for somebody who never saw the home page's end. */
export function useHasTips(wanted: TipsType): boolean {
  const { data } = useTipsCategories()
  return Boolean(data?.data?.some(({ type, article_count }) => type === wanted && Number(article_count) > 0))
}
