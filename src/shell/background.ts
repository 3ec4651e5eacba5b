import { buildConfig } from '@/device/build'
import { notifications } from '@/device/notifications'
import { push } from '@/device/push'
import { splash } from '@/device/splash'
import { Tracker } from '@/device/tracker'

/* Runs before everything else, also in a process that a push message has started and that never shows a screen. */

push.setBackgroundHandler(async (message) => {
  await Tracker.receiveInstallationTrackerNotification(message)
})
notifications.setBackgroundHandler(async () => {})
if (buildConfig.brisaTrackerEnable) push.subscribeToTopic('installation_tracker').catch(() => {})
splash.keep()
