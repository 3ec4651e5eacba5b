import { examples } from '../server/asking'

examples({
  deviceInfo: { device_id: 'a' },
  firebaseToken: { token: 'a' },
})
