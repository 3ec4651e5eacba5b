import { ENGINE, type Examples } from '../server/asking'

export const homeExamples: Examples = {
  geoLocationUpdate: { province_code: '51', city_code: '5171' },
  toggleReadDAC: { engine_number: ENGINE },
  orvelPayLink: () => [{}, 'sari'],
}
