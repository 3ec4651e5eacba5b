import type { shopEndpoints } from '@/data/endpoints/shop'
import { ownOrder } from '../activity/orders'
import { sendMessage } from '../outside/outbox'
import { text } from '../server/checks'
import { clock, HOUR } from '../server/clock'
import { handlers, refuse } from '../server/define'

export const orderQuestionHandlers = handlers<typeof shopEndpoints>()({
  createQuestion: ({ user, body }) => {
    const { record } = ownOrder(user, body.catalogue_transaction_id)
    const question = text(body.question_from_customer, 254).trim()
    if (question.length < 5) throw refuse('minimal 5 karakter atau lebih')
    const sendEmail = (message: string) =>
      sendMessage({ channel: 'email', to: user.email ?? user.phone, text: message })
    sendEmail(`Pertanyaanmu tentang pesanan ${record.order_id} sudah kami terima: "${question}"`)
    clock.after(2 * HOUR, () =>
      sendEmail(`Dari dealer: pesanan ${record.order_id} sekarang "${record.transaction_status_name}". Terima kasih.`),
    )
  },
})
