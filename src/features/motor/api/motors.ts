import { useQuery } from '@tanstack/react-query'
import { LIVE, rodanaQueryClient } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { MotorRecord } from '@/data/records/motor'
import type { Reply } from '@/data/records/reply'
import { fetchAction } from '@/data/store/actions'
import { MOTOR_ORDERS_KEY, motorKeys } from './keys'
import { motorService } from './motorService'
import { trackingService } from './trackingService'

/** The registered motorcycles; the answer also goes where screens outside this feature read it. */
async function getMyMotor() {
  const reply = await motorService.getMyMotor()
  fetchAction.requestSuccess(reply, 'myMotor', Date.now())
  return reply
}

export function useMotorQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({ ...LIVE, queryKey: motorKeys.all, queryFn: getMyMotor, enabled: isLogin })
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
  return useQuery({ ...LIVE, queryKey: MOTOR_ORDERS_KEY, queryFn: trackingService.myMotorOrder, enabled: isLogin })
}
