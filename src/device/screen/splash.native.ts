import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'

export const splash = {
  /** Keeps it up until `hide`; called while the program loads. */
  keep: (): void => {
    preventAutoHideAsync().catch(() => {})
  },
  /** May be called again and again. */
  hide: (): void => {
    hideAsync().catch(() => {})
  },
}
