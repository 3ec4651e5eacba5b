import { notify } from '../outside/push'
import { type Examples, tell } from '../server/asking'
import { PEOPLE } from '../world/people'

export const inboxExamples: Examples = {
  readInbox: async () => {
    notify(PEOPLE.budi, { title: 'Servis selesai', body: 'Siap diambil', navigate: 'BookingFinish' })
    const { data } = await tell('getNewInbox', { category: 'transaksi', limit: 12, page: 1 })
    return { notification_id: data[0].info.id }
  },
  readInboxByCategory: { category: 'info' },
}
