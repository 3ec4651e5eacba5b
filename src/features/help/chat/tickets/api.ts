import { useIsFocused } from '@react-navigation/native'
import { useMutation, useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { FETCH } from '@/data/fetch'
import { askAnew, LIVE } from '@/data/queries/queryClient'
import type { ChatRating } from '@/data/records/help'
import { store, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { getTimestamp } from '@/helpers/dates'
import { qiscusTwekaService } from '../qiscusTwekaService'

const TICKETS = ['chatTicketHistory']

/** The person's chats with agents, asked for anew whenever the page comes to the front and after each rating. */
export function useChatTicketHistoryQuery() {
  const query = useQuery({
    ...LIVE,
    queryKey: TICKETS,
    queryFn: qiscusTwekaService.getChatTicketHistory,
  })
  const isFocused = useIsFocused()
  const rated = useAppSelector(({ userFlow }) => userFlow.reloadCustomerVoiceData)
  const { refetch } = query
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new rating asks again
  useEffect(() => {
    if (isFocused) refetch({ cancelRefetch: false })
  }, [isFocused, rated, refetch])
  return query
}

export const useRateTicket = () =>
  useMutation({
    mutationFn: (rating: ChatRating) => FETCH.rateChatTicket({ showLoading: true, loadingType: 'block' }, rating),
    onSuccess: (_, { ticket_number }) => {
      const { chatRoomMeta } = store.getState().userFlow
      const isOpen = chatRoomMeta?.ticket_number === ticket_number
      void askAnew(TICKETS)
      return userAction.set({
        reloadCustomerVoiceData: getTimestamp(),
        ...(isOpen && { chatRoomMeta: { ...chatRoomMeta, is_rated: true } }),
      })
    },
  })
