import { type Content, FETCH } from '@/data/fetch'

/** Tickets of the customer service's chat. */
export const qiscusTwekaService = {
  createChatTicket: (body: Content<'createChatTicket'>) =>
    FETCH.createChatTicket({ showLoading: true, loadingType: 'block' }, body),
  checkActiveChat: (body: Content<'checkActiveChat'>) => FETCH.checkActiveChat({}, body),
  getChatTicketHistory: () => FETCH.getChatTicketHistory(),
}
