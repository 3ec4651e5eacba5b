import { blocking } from '@/data/blocking'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { ChatRequest, ChatTicket } from '@/data/records/help'
import { dataOrNone } from '@/data/services/answer'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { profileSelector, remoteConfigSelector } from '@/data/store/selectors'
import { NavType } from '@/helpers/enums'
import { checkActiveChat, createChatTicket } from '../api'
import { type ChatOptions, chatSession, initiateChat } from './session'
import { newChatUserId } from './userId'

type Id = number | string

/** What the open chat is about: at first the request, then also its ticket. */
export type ChatRoomMeta = Partial<ChatRequest> &
  Partial<Omit<ChatTicket, keyof ChatRequest>> & { room_id: Id; userId: string }

declare module '@/data/store/userFlow' {
  interface UserFlow {
    chatRoomMeta?: ChatRoomMeta | null
  }
}

const channelId = () => remoteConfigSelector.getData(store.getState()).qiscus?.qiscus_channel_id ?? null

function optionsFor({ userId, roomId }: { userId?: string; roomId?: Id }): ChatOptions {
  const state = store.getState()
  const { name, email, phone_number } = profileSelector.getProfileData(state) ?? {}
  const user_id = newChatUserId()
  return {
    userId: userId ?? user_id,
    roomId: roomId ?? null,
    channelId: channelId(),
    name: name || '-',
    extras: { user_id, is_priority: true },
    deviceId: state.userFlow.notification?.token,
    additionalInfo: { 'Full Name': name || '-', 'Email Address': email || '-', 'Phone Number': phone_number || '-' },
    messageExtras: { lang: 'id' },
  }
}

interface Opening {
  openExistingChat: boolean
  replace?: boolean
}

async function openRoom(navigation: ScreenNavigation, meta: ChatRoomMeta, { openExistingChat, replace }: Opening) {
  await userAction.set({ chatRoomMeta: meta })
  customNavigate(navigation, {
    navType: replace ? NavType.REPLACE : NavType.ADD,
    nextPage: 'CustomerVoiceChat',
    nextParams: { openExistingChat },
  })
}

/** A new chat with an agent. */
export const openChat = blocking(async (item: ChatRequest, navigation: ScreenNavigation) => {
  try {
    const options = optionsFor({})
    const room_id = await initiateChat(options)
    await openRoom(navigation, { ...item, room_id, userId: options.userId }, { openExistingChat: false })
  } catch (error) {
    defaultError(error)
  }
})

/** The app has one line to the chat service. This chat gets it, unless it has it already. */
export async function connectChat({ room_id, userId }: Pick<ChatRoomMeta, 'room_id' | 'userId'>) {
  if (String(chatSession().roomId) !== String(room_id)) await initiateChat(optionsFor({ userId, roomId: room_id }))
}

/** Goes on with the chat of a ticket. */
export const openExistingChat = blocking(
  async (ticket: ChatTicket, navigation: ScreenNavigation, replace?: boolean) => {
    const meta = { ...ticket, userId: ticket.qiscus_user_id }
    try {
      await connectChat(meta)
      await openRoom(navigation, meta, { openExistingChat: true, replace })
    } catch (error) {
      defaultError(error)
    }
  },
)

/** Goes on with the open chat about the same topic, or begins a new one. */
export const openSupportChat = blocking(async (item: ChatRequest, navigation: ScreenNavigation) => {
  try {
    const active = await dataOrNone(checkActiveChat(item))
    await (active?.room_id ? openExistingChat(active, navigation) : openChat(item, navigation))
  } catch (error) {
    defaultError(error)
  }
})

/** Gives the chat a ticket, by which it can be found again. */
export async function registerChatRoomID(meta: ChatRoomMeta) {
  const { data } = await createChatTicket({
    type: meta.category_type || null,
    description: meta.description || null,
    province_code: meta.province_code ?? '0',
    category_code: meta.category_code ?? '0',
    sub_category_code: meta.sub_category_code ?? '0.0',
    faq_code: meta.faq_code ?? '0.0.0',
    room_id: meta.room_id,
    qiscus_user_id: meta.userId,
    channel_identifier: channelId(),
  })
  const { chatRoomMeta } = store.getState().userFlow
  // The chat may have been closed meanwhile.
  if (chatRoomMeta?.room_id === meta.room_id) await userAction.set({ chatRoomMeta: { ...meta, ...data } })
}
