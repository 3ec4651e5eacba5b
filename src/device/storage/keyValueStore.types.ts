/** The device's synchronous key-value store: text in, text out. */
export interface KeyValueStore {
  set: (key: string, value: string | number | boolean) => void
  getString: (key: string) => string | undefined
  getBoolean: (key: string) => boolean | undefined
  getAllKeys: () => string[]
  delete: (key: string) => void
  clearAll: () => void
}
