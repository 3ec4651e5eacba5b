import { feature, screen } from '@/data/navigation/feature'
import type {
  ComplaintFormParams,
  FaqMotorDetailParams,
  MotorFaqListParams,
  QuestionListParams,
  TicketParams,
} from './params'

export const helpFeature = feature(() => import('./screens'), {
  CustomerVoiceLanding: screen(),
  CustomerVoiceFAQCategory: screen(),
  CustomerVoiceFAQCategoryDetail: screen<QuestionListParams | undefined>(),
  CustomerVoiceFAQ: screen<QuestionListParams | undefined>(),
  CustomerVoiceFAQDetail: screen(),
  MotorFaqList: screen<MotorFaqListParams | undefined>(),
  FaqMotorDetail: screen<FaqMotorDetailParams | undefined>(),
  CustomerVoiceChat: screen<{ openExistingChat?: boolean } | undefined>(),
  CustomerVoiceChatBotDA: screen(),
  CustomerVoiceTicket: screen<TicketParams>(),
  ComplaintForm: screen<ComplaintFormParams | undefined>(),
  ComplaintLanding: screen<{ from?: string } | undefined>(),
  ComplaintSucccess: screen({ internal: true }),
})
