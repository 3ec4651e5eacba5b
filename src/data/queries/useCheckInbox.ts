import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'
import { useOwnQuery } from './useOwnQuery'

export const INBOX_QUERY_KEY = 'inbox'
const CHECK_INBOX = ['dashboard', 'checkInbox']

/** Whether messages wait to be read. The backend answers with a failure when none do. */
export function useCheckInbox() {
  const query = useOwnQuery({
    queryKey: CHECK_INBOX,
    queryFn: () => FETCH.checkInbox({}, {}),
  })
  return { ...query, hasUnread: query.isSuccess }
}

/** A message came or was read: the bell and the open list ask again. */
export const inboxChanged = (category?: string) =>
  askAnew(category ? [INBOX_QUERY_KEY, category] : [INBOX_QUERY_KEY], CHECK_INBOX)
