import type { shopEndpoints } from '@/data/endpoints/shop'
import { ownOrder } from '../activity/orders'
import { sendMessage } from '../outside/outbox'
import { text } from '../server/checks'
import { handlers, refuse } from '../server/define'

export const orderQuestionHandlers = handlers<typeof shopEndpoints>()({
  createQuestion: ({ user, body }) => {
    const { record } = ownOrder(user, body.catalogue_transaction_id)
    const question = text(body.question_from_customer, 254).trim()
    if (question.length < 5) throw refuse('minimal 5 karakter atau lebih')
    sendMessage({
      channel: 'email',
      to: user.email ?? user.phone,
      text: `Pertanyaanmu tentang pesanan ${record.order_id} sudah kami terima: "${question}"`,
    })
    return null
  },
})
