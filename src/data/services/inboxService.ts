import { type Content, FETCH } from '@/data/fetch'

export const inboxService = {
  checkInbox: () => FETCH.checkInbox({}, {}),
  getNewInbox: (params: Content<'getNewInbox'>) => FETCH.getNewInbox({}, params),
  readInbox: (notification_id: number | string) => FETCH.readInbox({}, { notification_id }),
  readInboxByCategory: (category: string) => FETCH.readInboxByCategory({}, { category }),
}
