import { sendPush } from '../outside/push'
import { type Examples, tell } from '../server/asking'
import { PEOPLE } from '../world/people'

export const inboxExamples: Examples = {
  readInbox: async () => {
    sendPush(
      { title: 'Servis selesai', body: 'Siap diambil', data: { navigate: 'BookingFinish' } },
      { person: PEOPLE.budi },
    )
    const { data } = await tell('getNewInbox', { category: 'transaksi', limit: 12, page: 1 })
    return { notification_id: data[0].info.id }
  },
  readInboxByCategory: { category: 'info' },
}
