import type { LocationRecord } from '@/data/records/location'
import { STORAGE, StorageKeys } from '@/device/storage/storage'

interface KeptLocation {
  data: LocationRecord
  timestamp: number
}

/** The last location that the backend reported: the next launch shows it at once. The end of a session removes it. */
export const storageActions = {
  getAutofillLocation(): KeptLocation | undefined {
    try {
      return STORAGE.getSync<KeptLocation>(StorageKeys.autofillLocation, true)
    } catch {
      return undefined
    }
  },
  saveAutofillLocation: (record: KeptLocation) => STORAGE.set(StorageKeys.autofillLocation, record, true),
}
