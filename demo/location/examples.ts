import { addExamples } from '../server/exampleHelpers'

addExamples({
  autofillLocation: { lat: '-6.17', lng: '106.82', is_update: '1' },
  userLocation: { latitude: -7.27, longitude: 112.74 },
})
