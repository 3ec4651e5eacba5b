import { notify } from '../outside/push'
import { addExamples, requestData } from '../server/exampleHelpers'
import { PEOPLE } from '../world/people'

addExamples({
  readInbox: async () => {
    notify(PEOPLE.budi, { title: 'Servis selesai', body: 'Siap diambil', navigate: 'BookingFinish' })
    const { data } = await requestData('getNewInbox', { category: 'transaksi', limit: 12, page: 1 })
    return { notification_id: data[0].info.id }
  },
  readInboxByCategory: { category: 'info' },
})
