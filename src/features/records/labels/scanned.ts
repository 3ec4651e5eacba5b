import { STORAGE, StorageKeys } from '@/device/storage/storage'

const scannedBookings = () => STORAGE.getSync<string[]>(StorageKeys.scannedServices) ?? []

/**
 * Whether all labels of a booking's oil and parts were scanned on this phone. Then the user isn't asked to scan them
 * again.
 */
export const areLabelsScanned = (booking_number: string) => scannedBookings().includes(booking_number)

export const markLabelsScanned = (booking_number: string) =>
  STORAGE.set(StorageKeys.scannedServices, [...scannedBookings(), booking_number])
