import { slotsOf } from '../../demo/booking/slots'
import { openDayIn } from '../../demo/world/days'
import { WORKSHOPS } from '../../demo/world/network'
import { formatDate } from '../../src/helpers/dates'
import { BookingTypeValue } from '../../src/helpers/enums'
import type { Phone } from '../harness'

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

/** Takes a day of the open calendar, in whichever month it is: one that was chosen before may be in a later one. */
export async function takeDay({ page }: Phone, day: string) {
  await page.getByLabel('Berikutnya').waitFor()
  const month = page.getByText(formatDate(day, 'MMMM YYYY'), { exact: true })
  for (const way of ['Berikutnya', 'Sebelumnya'].map((label) => page.getByLabel(label)))
    while (!(await month.isVisible()) && (await way.isEnabled())) await way.click()
  await page
    .getByText(String(Number(day.slice(8))), { exact: true })
    .last()
    .click()
}
