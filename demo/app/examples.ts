import { addExamples } from '../server/exampleHelpers'

addExamples({
  deviceInfo: { device_id: 'a' },
  firebaseToken: { token: 'a' },
})
