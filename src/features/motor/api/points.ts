import { useResource } from '@/data/queries/useResource'
import { formatPoints } from '@/helpers/numbers'

/** What registering a motorcycle brings, written out; empty when it brings nothing. */
export function useRegistrationPoints(): string {
  const { data } = useResource('getActivityPoint').query
  const point = data?.data?.find(({ code }) => code === 'bike-registration')?.point
  return point ? formatPoints(point) : ''
}
