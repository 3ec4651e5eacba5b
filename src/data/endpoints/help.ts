import { get, post } from './define'

export const helpEndpoints = {
  checkActiveChat: post(),
  consultationBikeList: get(),
  consultationFeedbackList: get(),
  consultationList: get(),
  createChatTicket: post(),
  getChatTicketHistory: get(),
  getComplaint: get(),
  getFaqDetail: get(),
  getListSearchFAQ: get(),
  postConsultationRate: post(),
  rateChatTicket: post(),
  setComplaint: post(),
  updateConsultationRate: post(),
}
