import { get, getDatabase, ref, set, update } from '@react-native-firebase/database'

/**
 * Writes records of Firebase's realtime database, for what several phones watch at once. No feature does so yet. Never
 * fails: without an effect there is no result.
 */
export const databaseWriter = {
  /** Replaces what is stored at the path. */
  async set<Value extends object>(path?: string, value?: Value): Promise<Value | undefined> {
    if (!path || !value) return undefined
    try {
      await set(ref(getDatabase(), path), { ...value })
      return value
    } catch {
      return undefined
    }
  },

  /** Merges the fields into what is stored at the path, once that could be read. */
  async update<Value extends object>(path?: string, value?: Value): Promise<Value | undefined> {
    if (!path || !value) return undefined
    try {
      await get(ref(getDatabase(), path))
      await update(ref(getDatabase(), path), { ...value })
      return value
    } catch {
      return undefined
    }
  },
}
