import { atom, useAtomValue } from 'jotai'
import { useEffect, useEffectEvent, useState } from 'react'
import { appStore } from '@/data/atoms'
import { type ChatMessage, type ChatRoom, type NewChatMessage, qiscus } from '@/device/messages/chat'
import { isSameId } from '@/helpers/lists'
import { mergeMessages } from './rules'
import { chatSession, loadRoom, onNewMessages, useIsConnected } from './session'

type Id = number | string

/** A message on its way out. One that could not be sent waits to be sent again. */
export type ShownMessage = ChatMessage & { hasFailed?: boolean }

interface Options {
  onSuccessGetRoom?: (room: ChatRoom) => void
  onFailedGetRoom?: (error: unknown) => void
}

const isSame = (one: NewChatMessage) => (other: NewChatMessage) => one.unique_temp_id === other.unique_temp_id

/** What has not arrived, by room. It outlives the page: whoever comes back can send it again. */
const outgoingAtom = atom<Record<Id, ShownMessage[] | undefined>>({})
const NONE: ShownMessage[] = []
/** Until the chat service gives a message its id it has one below zero. */
let count = 0

/** The messages of one room, newest first, with everything that can be done to them. */
export function useRoom(roomId: Id, { onSuccessGetRoom, onFailedGetRoom }: Options) {
  const [room, setRoom] = useState<ChatRoom>()
  const [error, setError] = useState<unknown>()
  const [messages, setMessages] = useState<ChatMessage[]>([])
  const outgoing = useAtomValue(outgoingAtom, { store: appStore })[roomId] ?? NONE
  const [isLoadingMore, setLoadingMore] = useState(false)
  const [isComplete, setComplete] = useState(false)

  const setOutgoing = (change: (waiting: ShownMessage[]) => ShownMessage[]) =>
    appStore.set(outgoingAtom, (rooms) => ({ ...rooms, [roomId]: change(rooms[roomId] ?? NONE) }))
  const receive = (arrived: ChatMessage[]) => {
    const own = arrived.filter(({ room_id }) => isSameId(room_id, roomId))
    if (!own.length) return
    setMessages((known) => mergeMessages(known, own))
    setOutgoing((waiting) => waiting.filter((message) => !own.some(isSame(message))))
  }

  const load = async () => {
    setError(undefined)
    try {
      const loaded = await loadRoom(roomId)
      receive(loaded.messages)
      setRoom(loaded.room)
      onSuccessGetRoom?.(loaded.room)
    } catch (failure) {
      setError(failure)
      onFailedGetRoom?.(failure)
    }
  }
  const start = useEffectEvent(load)
  const hear = useEffectEvent(receive)
  useEffect(() => onNewMessages((arrived) => hear(arrived)), [])
  // What was written while another chat had the line comes with the next load.
  const isConnected = useIsConnected(roomId)
  useEffect(() => {
    if (isConnected) start()
  }, [isConnected])

  const loadMore = async () => {
    if (isLoadingMore) return
    setLoadingMore(true)
    const older = await qiscus.loadComments(roomId, messages.at(-1)?.id).catch(() => undefined)
    if (older) receive(older)
    // What came before the first message may have been deleted.
    setComplete(older?.length === 0)
    setLoadingMore(false)
  }

  /** A second try is the same message, in the same place: the chat service takes it once. */
  const send = async (message: NewChatMessage) => {
    const { currentUser } = chatSession()
    const shown: ShownMessage = {
      ...message,
      id: -++count,
      comment_before_id: 0,
      room_id: Number(roomId),
      email: currentUser?.email ?? '',
      username: currentUser?.username ?? '',
      user_id: currentUser?.id ?? '',
      timestamp: new Date().toISOString(),
      status: 'pending',
      hasFailed: false,
    }
    setOutgoing((waiting) =>
      waiting.some(isSame(message))
        ? waiting.map((other) => (isSame(message)(other) ? shown : other))
        : [shown, ...waiting],
    )
    const { message: text, unique_temp_id, type, payload, extras } = message
    try {
      receive([await qiscus.sendComment(roomId, text, unique_temp_id, type, JSON.stringify(payload), extras)])
    } catch {
      setOutgoing((waiting) => waiting.map((other) => (isSame(message)(other) ? { ...other, hasFailed: true } : other)))
    }
  }

  const remove = async (message: ShownMessage) => {
    if (message.id < 0) return setOutgoing((waiting) => waiting.filter((other) => other.id !== message.id))
    await qiscus.deleteComment(message.id)
    setMessages((known) => known.filter(({ id }) => id !== message.id))
  }

  return {
    room,
    error,
    reload: load,
    messages: [...outgoing, ...messages] as ShownMessage[],
    /** The room's first message has none before it. */
    hasMore: !isComplete && Boolean(messages.at(-1)?.comment_before_id),
    isLoadingMore,
    loadMore,
    send,
    remove,
  }
}
