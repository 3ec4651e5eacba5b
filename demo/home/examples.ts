import { ENGINE, examples } from '../server/asking'

examples({
  geoLocationUpdate: { province_code: '51', city_code: '5171' },
  toggleReadDAC: { engine_number: ENGINE },
  orvelPayLink: () => [{}, 'sari'],
})
