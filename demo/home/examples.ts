import { addExamples, BUDIS_ENGINE } from '../server/exampleHelpers'

addExamples({
  geoLocationUpdate: { province_code: '51', city_code: '5171' },
  toggleReadDAC: { engine_number: BUDIS_ENGINE },
  orvelPayLink: () => [{}, 'sari'],
})
