import type { motorEndpoints } from '@/data/endpoints/motor'
import { homeCity } from '../location/operations'
import { text } from '../server/checks'
import { clock, DAY } from '../server/clock'
import { handlers } from '../server/define'
import { createPrivateState } from '../server/state'
import { ownMotor } from '../world/garage'
import { type NetworkPlace, sortByDistance, WORKSHOPS } from '../world/network'
import { contactsOf } from '../world/networkDetails'

const memory = createPrivateState({
  /** Engine numbers whose thank-you content was read. */
  readAppreciations: () => new Set<string>(),
})

export const appreciationHandlers = handlers<typeof motorEndpoints>()({
  getAppretiationData: ({ user, query }) => {
    const { addedAt, sale } = ownMotor(user, { engine: query.engine_number })
    const city = homeCity(user)
    const workshop = (city && sortByDistance(city)[0]?.place) ?? (WORKSHOPS[0] as NetworkPlace)
    const { phone_number, sms } = contactsOf(workshop)
    return {
      name: workshop.name,
      address: workshop.address,
      city_name: workshop.city.name,
      province_name: workshop.city.province.name,
      phone_number,
      sms,
      is_year_passed: clock.now() - new Date(sale?.bought ?? addedAt).getTime() > 365 * DAY ? 1 : 0,
    }
  },
  toggleReadDAC: ({ user, body }) => {
    memory.readAppreciations.add(ownMotor(user, { engine: text(body.engine_number) }).engine)
  },
})
