import type { ScreenNavigation } from '@/data/navigation/feature'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { remoteConfigSelector } from '@/data/store/selectors'
import { normalizeBoolean } from '@/helpers/params'
import { helpNow } from './context'
import { type ChatRequest, chatRequest } from './rules'

export const hasChatbot = (state = store.getState()) =>
  normalizeBoolean(remoteConfigSelector.getData(state).is_chatbot_enable)

/** Opens the chat with an agent about a topic. */
export async function openSupportChat(item: ChatRequest, navigation: ScreenNavigation) {
  await userAction.set({ chatRoomMeta: item })
  navigation.navigate('CustomerVoiceChat')
}

/** For whoever has read an answer and still needs help. */
export const openMoreHelp = (navigation: ScreenNavigation) =>
  hasChatbot() ? navigation.navigate('CustomerVoiceChatBotDA') : openSupportChat(chatRequest(helpNow()), navigation)
