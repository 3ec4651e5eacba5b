import { LogBox } from 'react-native'

const silent = () => {}

/** What people run says nothing to the console; while the app is being developed it still does. */
export function checkLogger() {
  LogBox.ignoreAllLogs()
  if (!__DEV__)
    Object.assign(console, { log: silent, group: silent, warn: silent, error: silent, info: silent, debug: silent })
}
