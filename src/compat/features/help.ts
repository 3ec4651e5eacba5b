import { checkActiveChat, createChatTicket, getChatTicketHistory, searchQuestions } from '@/features/help/api'

export { openChat } from '@/features/help/chat/launch'

export const faqService = { search: searchQuestions }
export const qiscusTwekaService = { createChatTicket, checkActiveChat, getChatTicketHistory }
