import { feature, screen } from '@/data/navigation/feature'
import type { ComplaintFormParams, FaqMotorDetailParams, MotorFaqListParams, QuestionListParams } from './params'

export const helpFeature = feature(() => import('./screens'), {
  CustomerVoiceLanding: screen(),
  CustomerVoiceFAQCategory: screen(),
  CustomerVoiceFAQCategoryDetail: screen<QuestionListParams | undefined>(),
  CustomerVoiceFAQ: screen<QuestionListParams | undefined>(),
  CustomerVoiceFAQDetail: screen(),
  MotorFaqList: screen<MotorFaqListParams | undefined>(),
  FaqMotorDetail: screen<FaqMotorDetailParams | undefined>(),
  CustomerVoiceChat: screen(),
  CustomerVoiceChatBotDA: screen(),
  CustomerVoiceTicket: screen(),
  ComplaintForm: screen<ComplaintFormParams | undefined>(),
  ComplaintLanding: screen<{ from?: string } | undefined>(),
  ComplaintSucccess: screen(),
})
