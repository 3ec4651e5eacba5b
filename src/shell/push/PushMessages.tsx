import { rodanaPushNotification, setNotificationPictures } from '@/data/push/display'
import { tellOpenPages } from '@/data/push/news'
import { handleGlobalPush, isReachable, mayOpen } from '@/data/push/redirect'
import { lookForNews } from '@/data/queries/queryClient'
import { inboxChanged } from '@/data/queries/useCheckInbox'
import type { NotifAppState, NotificationMessage } from '@/data/records/push'
import { userAction } from '@/data/store/actions'
import { consoleWarn } from '@/device/reports/log'
import { useFCMLogger } from '@/shell/developer/FCMLogger'
import { PushNotificationComponent } from '@/shell/push/PushNotificationComponent'
import { imageList } from '@/ui/pictures'

setNotificationPictures((name) => imageList[name] as never)

/** The road of every push message: logged, shown once, then followed to its page. */
export function PushMessages() {
  const { addLog, setFcmToken } = useFCMLogger()
  const onNotification = async (message: NotificationMessage, appState: NotifAppState) => {
    addLog(message)
    // It waits in the inbox too.
    inboxChanged()
    const { data } = message
    if (!data || typeof data !== 'object') return
    await tellOpenPages()
    lookForNews()
    rodanaPushNotification
      // What may not lead away from an order now, or from the way in, does so once it is tapped.
      .showNotification(message, {
        handled: Boolean(data.navigate) && isReachable(String(data.navigate)) && mayOpen(appState),
      })
      .catch((error) => consoleWarn('Notification not shown', error))
    handleGlobalPush(data.navigate, data.navigateParams ?? data.params, appState, data)
  }
  const notifPermission = (token: string | null, hasPermission: boolean) => {
    setFcmToken(token)
    userAction.set({ notification: { token, hasPermission } })
  }
  return <PushNotificationComponent onNotification={onNotification} notifPermission={notifPermission} />
}
