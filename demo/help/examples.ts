import { ORDERS } from '../activity/orders'
import { addConversation } from '../outside/chat'
import { clock } from '../server/clock'
import { addExamples, requestData } from '../server/exampleHelpers'
import { state } from '../server/state'

const FEEDBACK = {
  service_consultation_id: 11,
  feedback_type: 'thumbs-up',
  feedback_option_answer: [1, 99],
  feedback_option_string: '',
}

addExamples({
  createChatTicket: () => {
    const { id: room_id } = addConversation('sari', 'Sari', clock.now(), ['Halo'])
    return [{ room_id, qiscus_user_id: 'sari', sub_category_code: '4.2' }, 'sari']
  },
  postConsultationRate: FEEDBACK,
  updateConsultationRate: async () => {
    await requestData('postConsultationRate', FEEDBACK)
    return { ...FEEDBACK, feedback_type: 'thumbs-down', feedback_option_answer: [4] }
  },
  rateChatTicket: () => {
    const [, closed] = state.chatTickets
    return { room_id: closed?.room_id, ticket_number: closed?.ticket_number, rating: 4 }
  },
  setComplaint: { type: 'H3', id: ORDERS.budisParts, histories: {}, complaint: 'Botolnya bocor' },
})
