import { hex } from '@scure/base'
import { buildConfig } from '@/device/build'
import type { PushListener, PushMessage, PushStatus } from '@/device/push.types'
import { keystore, randomBytes } from '@/device/store'

export type { PushListener, PushMessage, PushStatus }

/*
 * Push messages come over a web socket of the demo backend, "/demo/push?token=...": each text it sends is a PushMessage.
 * A page that is out of sight counts as an app in the background.
 */
const TOKEN = 'push-token'
const RETRY = [1000, 3000, 10_000, 30_000]

const listeners = new Set<PushListener>()
const tokenListeners = new Set<(token: string) => void>()
const topics = new Set<string>()
let backgroundHandler: ((message: PushMessage) => Promise<void>) | undefined
let socket: WebSocket | undefined
let failures = 0

function currentToken(): string {
  const kept = keystore.read(TOKEN)
  if (kept) return kept
  const token = `web-${hex.encode(randomBytes(16))}`
  keystore.write(TOKEN, token)
  return token
}

function receive(text: unknown) {
  let message: PushMessage
  try {
    message = JSON.parse(String(text))
  } catch {
    return
  }
  if (!message || typeof message !== 'object') return
  if (document.visibilityState === 'hidden' && backgroundHandler) backgroundHandler(message).catch(() => {})
  else for (const listener of [...listeners]) listener(message)
}

function connect() {
  if (socket || typeof WebSocket === 'undefined') return
  const address = new URL(`${buildConfig.API_URL.replace(/^http/, 'ws')}/demo/push`)
  address.searchParams.set('token', currentToken())
  for (const topic of topics) address.searchParams.append('topic', topic)
  const own = new WebSocket(address)
  socket = own
  own.onopen = () => {
    failures = 0
  }
  own.onmessage = (event) => receive(event.data)
  own.onclose = () => {
    if (socket !== own) return
    socket = undefined
    setTimeout(connect, RETRY[Math.min(failures++, RETRY.length - 1)])
  }
}

/** The server learns the token and the topics from the address, so a change of either opens a new socket. */
function reconnect() {
  const old = socket
  if (!old) return
  socket = undefined
  old.close()
  connect()
}

export const push = {
  /** Only one handler is kept: the entry installs it, and it also runs without any screen. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void {
    backgroundHandler = handler
    connect()
  },
  /** Messages that arrive while the app is open. */
  onMessage(listener: PushListener): () => void {
    listeners.add(listener)
    connect()
    return () => {
      listeners.delete(listener)
    }
  },
  /** In the browser every tap arrives through the notifications that the app draws itself. */
  onOpened: (_listener: PushListener): (() => void) => {
    return () => {}
  },
  /** The message whose notification started the app. */
  getInitialMessage: async (): Promise<PushMessage | undefined> => undefined,
  getToken: async (): Promise<string> => currentToken(),
  onTokenRefresh(listener: (token: string) => void): () => void {
    tokenListeners.add(listener)
    return () => {
      tokenListeners.delete(listener)
    }
  },
  /** Ends the registration: the next `getToken` gives a new one. */
  async deleteToken(): Promise<void> {
    keystore.write(TOKEN, '')
    const token = currentToken()
    reconnect()
    for (const listener of [...tokenListeners]) listener(token)
  },
  async subscribeToTopic(topic: string): Promise<void> {
    topics.add(topic)
    reconnect()
  },
  async unsubscribeFromTopic(topic: string): Promise<void> {
    topics.delete(topic)
    reconnect()
  },
  /** The app draws these messages itself, so no permission of the browser is needed. */
  getStatus: async (): Promise<PushStatus> => 'authorized',
  requestPermission: async (): Promise<PushStatus> => 'authorized',
}
