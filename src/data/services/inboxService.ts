import { type Content, FETCH } from '@/data/fetch'

export const inboxService = {
  checkInbox: () => FETCH.checkInbox({ requestName: 'inbox' }, {}),
  getNewInbox: (params: Content<'getNewInbox'>) => FETCH.getNewInbox({ requestName: 'newInbox' }, params),
  readInbox: (notification_id: number | string) => FETCH.readInbox({ requestName: 'readInbox' }, { notification_id }),
  readInboxByCategory: (category: string) =>
    FETCH.readInboxByCategory({ requestName: 'readInboxByCategory' }, { category }),
}
