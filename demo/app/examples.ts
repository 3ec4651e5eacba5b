import type { Examples } from '../server/asking'

export const appExamples: Examples = {
  deviceInfo: { device_id: 'a' },
  firebaseToken: { token: 'a' },
}
