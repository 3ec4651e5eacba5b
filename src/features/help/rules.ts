import type { ArticleFeedback, ChatRequest, FaqCategory, FaqRecord, MotorFaqNode } from '@/data/records/help'
import { isSameId } from '@/helpers/lists'
import type { HelpContext, HelpTopic } from './context'

type Id = number | string

const hasCode = (wanted?: Id) => (topic: { code?: Id }) => isSameId(topic.code, wanted)

/** The topics that lead somewhere. */
export const openTopics = (categories: FaqCategory[] = []) => categories.filter(({ child }) => child?.length)

export const topicOfCategory = ({ id, code, tweka_subject, type, ...category }: FaqCategory): HelpTopic => ({
  ...category,
  category: category.name,
  category_code: code,
})

/** A question that was found outside its topic, with the names of the topic. */
export function topicOfQuestion(faq: FaqRecord, categories: FaqCategory[] = []): HelpTopic {
  const { category_code, sub_category_code, code, question, answer, detail } = faq
  const category = categories.find(hasCode(category_code))
  return {
    category: category?.name,
    category_code,
    sub_category: faq.name ?? category?.child?.find(hasCode(sub_category_code))?.name,
    sub_category_code,
    faq_code: code,
    question,
    answer,
    detail,
  }
}

/** What an agent is told before the chat begins. */
export function chatRequest({ citySelected, provinceSelected, helpSelected, faqData = {} }: HelpContext): ChatRequest {
  return {
    province_code:
      citySelected?.data?.province_code || provinceSelected?.province_code || provinceSelected?.code || '0',
    city_code: citySelected?.data?.city_code || citySelected?.city_code || citySelected?.code || '0',
    category_type: faqData.category_type || null,
    category_code: faqData.category_code || '0',
    sub_category_code: faqData.sub_category_code || '0.0',
    faq_code: faqData.question_code || faqData.faq_code || '0.0.0',
    category: helpSelected?.category || faqData.category || null,
    sub_category: helpSelected?.sub_category || faqData.sub_category || null,
    description: faqData.description || faqData.question || null,
  }
}

export const childrenOf = (node?: MotorFaqNode): MotorFaqNode[] => (Array.isArray(node?.children) ? node.children : [])

/** Praise names its reasons; criticism says in words what is missing. */
export const canSendFeedback = (feedback: Omit<ArticleFeedback, 'service_consultation_id'>) =>
  feedback.feedback_type === 'thumbs-up'
    ? feedback.feedback_option_answer.length > 0
    : feedback.feedback_option_string !== ''
