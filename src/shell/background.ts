import { notifications } from '@/device/messages/notifications'
import { push } from '@/device/messages/push'
import { reportError } from '@/device/reports/reportError'
import { Tracker } from '@/device/reports/tracker'
import { watchErrors } from '@/device/reports/watchErrors'
import { splash } from '@/device/screen/splash'
import { buildConfig } from '@/device/system/build'

/* Runs before everything else, also in a process that a push message has started and that never shows a screen. */

watchErrors(reportError)
push.setBackgroundHandler(async (message) => {
  await Tracker.receiveInstallationTrackerNotification(message)
})
notifications.setBackgroundHandler(async () => {})
if (buildConfig.brisaTrackerEnable) push.subscribeToTopic('installation_tracker').catch(() => {})
splash.keepVisible()
