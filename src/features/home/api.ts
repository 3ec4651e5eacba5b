import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { useAuthRedux } from '@/data/queries/useAuthRedux'

/** The motorcycles of the signed-in person; what starts with "dashboard" is asked again when the page is pulled. */
export function useMyMotorQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['dashboard', 'motor'],
    queryFn: () => FETCH.getMyMotor({ requestName: 'getMyMotor' }),
    enabled: isLogin,
  })
}
