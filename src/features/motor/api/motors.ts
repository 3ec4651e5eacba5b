import { useQuery } from '@tanstack/react-query'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { MotorRecord } from '@/data/records/motor'
import type { Reply } from '@/data/records/reply'
import { motorKeys } from './keys'
import { MOTOR_ORDERS, MOTORS } from './lists'
import { motorService } from './motorService'

export function useMotorQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...MOTORS, enabled: isLogin })
}

/** What the loaded list tells of one motorcycle. */
export const motorInList = (id?: number | string) =>
  rodanaQueryClient
    .getQueryData<Reply<MotorRecord[]>>(motorKeys.all)
    ?.data?.find((motor) => String(motor.id) === String(id))

/** What the list knows of the motorcycle is there at once, until the rest has come. */
export const useMotorDetailQuery = ({ id }: { id?: number | string }) =>
  useQuery({
    placeholderData: () => motorInList(id),
    queryKey: motorKeys.detail(id),
    queryFn: () => motorService.getDetail(id as number | string),
    enabled: Boolean(id),
  })

export function useMotorTrackingOrderQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...MOTOR_ORDERS, enabled: isLogin })
}
