import {
  AuthorizationStatus,
  deleteToken as deleteNativeToken,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging'
import type { PushListener, PushMessage, PushStatus } from '@/device/messages/push.types'

export type { PushListener, PushMessage, PushStatus }

const STATUS: Record<number, PushStatus> = {
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
  [AuthorizationStatus.EPHEMERAL]: 'authorized',
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.NOT_DETERMINED]: 'notDetermined',
}

const backgroundListeners = new Set<PushListener>()

export const push = {
  /** Only one handler is kept: the entry installs it, and it also runs without any screen. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void {
    setBackgroundMessageHandler(getMessaging(), async (message) => {
      for (const listener of [...backgroundListeners]) listener(message as PushMessage)
      await handler(message as PushMessage)
    })
  },
  /** Messages that arrive while the app still runs, but is out of sight. */
  onBackgroundMessage(listener: PushListener): () => void {
    backgroundListeners.add(listener)
    return () => {
      backgroundListeners.delete(listener)
    }
  },
  /** Messages that arrive while the app is open. */
  onMessage: (listener: PushListener): (() => void) =>
    onMessage(getMessaging(), (message) => listener(message as PushMessage)),
  /** A message whose notification was tapped while the app lay in the background. */
  onOpened: (listener: PushListener): (() => void) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      listener(message as PushMessage)
      // The library keeps it, and would hand it over as the one that has started the app when its window is made anew.
      push.getInitialMessage().catch(() => {})
    }),
  /** The message whose notification started the app. */
  getInitialMessage: async (): Promise<PushMessage | undefined> =>
    ((await getInitialNotification(getMessaging())) as PushMessage | null) ?? undefined,
  async getToken(): Promise<string> {
    const messaging = getMessaging()
    await registerDeviceForRemoteMessages(messaging)
    return getToken(messaging)
  },
  onTokenRefresh: (listener: (token: string) => void): (() => void) => onTokenRefresh(getMessaging(), listener),
  /** Ends the registration: the next `getToken` gives a new one. */
  deleteToken: (): Promise<void> => deleteNativeToken(getMessaging()),
  subscribeToTopic: (topic: string): Promise<void> => subscribeToTopic(getMessaging(), topic),
  unsubscribeFromTopic: (topic: string): Promise<void> => unsubscribeFromTopic(getMessaging(), topic),
  getStatus: async (): Promise<PushStatus> => STATUS[await hasPermission(getMessaging())] ?? 'notDetermined',
  requestPermission: async (): Promise<PushStatus> =>
    STATUS[await requestPermission(getMessaging())] ?? 'notDetermined',
}
