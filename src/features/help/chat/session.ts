import { atom, useAtomValue } from 'jotai'
import { appStore } from '@/data/atoms'
import { type ChatMessage, type ChatRoom, type ChatUser, qiscus } from '@/device/messages/chat'
import { buildConfig } from '@/device/system/build'
import { isSameId } from '@/helpers/lists'

type Id = number | string

/** Who wants to chat, about what, and where. */
export interface ChatOptions {
  userId: string
  /** An earlier chat to go on with. */
  roomId: Id | null
  channelId: Id | null
  name: string
  extras: Record<string, unknown>
  /** The phone's push token. */
  deviceId?: string | null
  additionalInfo: Record<string, unknown>
  /** Goes with every message that is sent. */
  messageExtras: Record<string, unknown> | null
}

export interface ChatWidgetState {
  roomId: Id | null
  /** The last login has ended, well or badly. */
  loginChecked: boolean
  loginMessage: string | null
  currentUser?: ChatUser
  typingStatus: boolean
  messageExtras: Record<string, unknown> | null
}

const IDLE: ChatWidgetState = {
  roomId: null,
  loginChecked: false,
  loginMessage: null,
  currentUser: undefined,
  typingStatus: false,
  messageExtras: null,
}
const TYPING_LASTS = 5000

/** The one chat of the app. */
const sessionAtom = atom(IDLE)

const update = (values: Partial<ChatWidgetState>) => appStore.set(sessionAtom, (state) => ({ ...state, ...values }))

export const chatSession = (): ChatWidgetState => appStore.get(sessionAtom)
export const useChatSession = () => useAtomValue(sessionAtom, { store: appStore })

/** Whether the chat in this room is the one that goes on. */
export const useIsConnected = (roomId: Id) => String(useChatSession().roomId) === String(roomId)

const listeners = new Set<(messages: ChatMessage[]) => void>()

/** Tells of every message that arrives. Returns the unsubscribe. */
export function onNewMessages(listener: (messages: ChatMessage[]) => void): () => void {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

let typing: ReturnType<typeof setTimeout> | undefined

function showTyping(isTyping: boolean) {
  clearTimeout(typing)
  if (chatSession().typingStatus !== isTyping) update({ typingStatus: isTyping })
  if (isTyping) typing = setTimeout(showTyping, TYPING_LASTS, false)
}

export const isOwn = ({ email }: ChatMessage) => email === qiscus.userData?.email

qiscus.init({
  AppId: buildConfig.QiscusAppID,
  typingCallback: ({ room_id }) => {
    if (isSameId(room_id, chatSession().roomId)) showTyping(true)
  },
  newMessagesCallback: (messages) => {
    if (!messages.every(isOwn)) showTyping(false)
    for (const listener of [...listeners]) listener(messages)
  },
})

/** Starts a chat, or goes on with an earlier one. Gives its room. */
export async function initiateChat(options: ChatOptions): Promise<Id> {
  try {
    const { nonce } = await qiscus.getNonce()
    const { identity_token, room_id } = await qiscus.initiateChat({
      nonce,
      user_id: options.userId,
      room_id: options.roomId,
      name: options.name,
      sdk_user_extras: options.extras,
      user_properties: options.additionalInfo,
      ...(options.channelId !== null && { channel_id: options.channelId }),
    })
    const currentUser = await qiscus.verifyIdentityToken(identity_token)
    const roomId = options.roomId ?? room_id
    // Each chat has a user of its own at the service.
    qiscus.disconnect()
    qiscus.setUserWithIdentityToken(currentUser)
    update({ ...IDLE, roomId, currentUser, loginChecked: true, messageExtras: options.messageExtras })
    // A chat without pushes is still a chat.
    if (options.deviceId?.trim()) qiscus.registerDeviceToken(options.deviceId).catch(() => {})
    return roomId
  } catch (error) {
    if (!chatSession().currentUser) update({ ...IDLE, loginChecked: true, loginMessage: String(error) })
    throw error
  }
}

/** Ends the chat in this room, if it is still the one that goes on. */
export function endSession(roomId: Id): void {
  if (String(chatSession().roomId) !== String(roomId)) return
  showTyping(false)
  qiscus.disconnect()
  update(IDLE)
}

/** Fetches what came after a message, and tells the listeners. A failure brings nothing: the next try will. */
export async function manualSyncMessageData(after: Id): Promise<void> {
  const comments = await qiscus.syncComments(after).catch(() => [])
  qiscus.events.emit('newmessages', comments)
}

export const loadRoom = async (roomId: Id): Promise<{ room: ChatRoom; messages: ChatMessage[] }> => {
  const room = await qiscus.getRoomById(roomId)
  return { room, messages: await qiscus.loadComments(roomId) }
}
