import { customNavigate, type Navigator } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { BookingRecord } from '@/data/records/booking'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { remoteConfigSelector } from '@/data/store/selectors'
import { NavType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'

/** Where a kind of page leads in the help centre. */
interface HelpTopic {
  category_type?: string
  category?: string
  sub_category?: string
  category_code?: string
  sub_category_code?: string
}

/** Asks for help about a booking: by chatbot, or with the answers to what is often asked. */
export async function openChatMoreHelp(booking: BookingRecord, navigation: Navigator) {
  const state = store.getState()
  const { is_chatbot_enable, qiscus } = remoteConfigSelector.getData(state)
  const topics = qiscus?.help_mapping_category as HelpTopic[] | undefined
  if (!Array.isArray(topics)) return
  const topic = topics.find(({ category_type }) => category_type === 'h2')
  if (!topic) return defaultError()
  await userAction.set({
    customerVoiceData: {
      ...state.userFlow.customerVoiceData,
      faqData: { ...topic, description: booking },
      helpSelected: {
        category: topic.category,
        sub_category: topic.sub_category,
        parent_code: topic.category_code,
        code: topic.sub_category_code,
      },
    },
  })
  const hasBot = normalizeBoolean(is_chatbot_enable)
  customNavigate(navigation, {
    navType: NavType.ADD,
    nextPage: hasBot ? 'CustomerVoiceChatBotDA' : 'CustomerVoiceFAQ',
    nextParams: hasBot ? undefined : { fromPage: 'BookingDetail' },
  })
}
