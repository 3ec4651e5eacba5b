import { addExamples } from '../server/exampleHelpers'

addExamples({
  geoLocationUpdate: { province_code: '51', city_code: '5171' },
})
