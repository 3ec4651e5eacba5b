import { feature, screen } from '@/data/navigation/feature'

export const helpFeature = feature(() => import('./screens'), {
  CustomerVoiceFAQCategoryDetail: screen(),
  ComplaintForm: screen(),
  CustomerVoiceLanding: screen(),
  CustomerVoiceFAQCategory: screen(),
  CustomerVoiceFAQ: screen(),
  CustomerVoiceFAQDetail: screen(),
  MotorFaqList: screen(),
  FaqMotorDetail: screen(),
  CustomerVoiceChat: screen(),
  CustomerVoiceChatBotDA: screen(),
  CustomerVoiceTicket: screen(),
  ComplaintLanding: screen(),
  ComplaintSucccess: screen(),
})
