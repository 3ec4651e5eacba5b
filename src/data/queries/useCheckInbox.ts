import { useQuery } from '@tanstack/react-query'
import { inboxService } from '@/data/services/inboxService'
import { useAuthRedux } from './useAuthRedux'

/** Whether messages wait to be read. The backend answers with a failure when none do. */
export function useCheckInbox() {
  const { isLogin } = useAuthRedux()
  const query = useQuery({
    queryKey: ['dashboard', 'checkInbox'],
    queryFn: inboxService.checkInbox,
    enabled: isLogin,
  })
  return { ...query, hasUnread: query.isSuccess }
}
