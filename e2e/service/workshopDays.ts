import { slotsOf } from '../../demo/booking/slots'
import { openDayIn } from '../../demo/world/days'
import { WORKSHOPS } from '../../demo/world/network'
import { BookingTypeValue } from '../../src/helpers/enums'

type Times = ReturnType<typeof slotsOf>

const isUsual = (times: Times) => {
  const free = times.filter(({ is_available }) => is_available)
  return free.length > 0 && free.every(({ discount }) => !discount)
}
export const isPartlyTaken = (times: Times) => times.some(({ is_available }) => !is_available)

/** The first day from then on on which a workshop has free times, all at the usual price: days differ, as real ones do. */
export function dayAt(workshop: string, from: number, { home = false, fits = isUsual } = {}): string {
  const point = WORKSHOPS.find(({ name }) => name === workshop)
  if (!point) throw new Error(`There is no ${workshop}.`)
  const day = openDayIn(from)
  const times = slotsOf(point, day, home ? BookingTypeValue.HOME : BookingTypeValue.WORKSHOP)
  return fits(times) ? day : dayAt(workshop, from + 1, { home, fits })
}
