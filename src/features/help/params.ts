import type { MotorFaqNode } from '@/data/records/help'
import type { ComplaintSubject } from './complaints'

export interface QuestionListParams {
  /** Who opened the list: whoever comes from outside the help centre takes their topic along when they leave. */
  fromPage?: string
}

export interface MotorFaqListParams {
  id?: MotorFaqNode['id']
  data?: MotorFaqNode
}

export type FaqMotorDetailParams = Pick<MotorFaqNode, 'id' | 'question' | 'answer'>

export interface ComplaintFormParams {
  data?: ComplaintSubject
}

/** With one of the marks the chat of the ticket `id` opens at once. */
export type TicketParams = { isFromQuickActions?: boolean; isFromChatBotDA?: boolean; id?: number | string } | undefined
