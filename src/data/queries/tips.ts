import { FETCH } from '@/data/fetch'
import { meant, TipsType } from '@/helpers/enums'
import { useOwnQuery } from './useOwnQuery'

const DAY = 86_400_000

/** What there is to read about, and how much of it. */
export const useTriviaTipsCategoryQuery = () =>
  useOwnQuery({
    queryKey: ['gamification', 'triviaTipsCategories'],
    queryFn: () => FETCH.getTipsCategories(),
    staleTime: DAY,
    gcTime: DAY,
  })

/** Whether there is anything to read about this, also for somebody who never saw the home page's end. */
export function useHasTips(wanted: TipsType): boolean {
  const { data } = useTriviaTipsCategoryQuery()
  return Boolean(
    data?.data?.some(({ type, article_count }) => meant(TipsType, type) === wanted && Number(article_count) > 0),
  )
}
