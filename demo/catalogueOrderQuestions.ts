import type { shopEndpoints } from '@/data/endpoints/shop'
import { ownOrder } from './activityOrders'
import { text } from './checks'
import { handlers, refuse } from './define'
import { sendMessage } from './outbox'

export const orderQuestionHandlers = handlers<typeof shopEndpoints>({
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
