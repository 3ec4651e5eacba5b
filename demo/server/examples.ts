import type { EndpointName } from '@/data/endpoints'
import { accountExamples } from '../account/examples'
import { activityExamples } from '../activity/examples'
import { appExamples } from '../app/examples'
import { bookingExamples } from '../booking/examples'
import { catalogueExamples } from '../catalogue/examples'
import { creditExamples } from '../credit/examples'
import { emergencyExamples } from '../emergency/examples'
import { eventsExamples } from '../events/examples'
import { exampleExamples } from '../example/examples'
import { gamesExamples } from '../games/examples'
import { helpExamples } from '../help/examples'
import { homeExamples } from '../home/examples'
import { homecomingExamples } from '../homecoming/examples'
import { inboxExamples } from '../inbox/examples'
import { insuranceExamples } from '../insurance/examples'
import { locationExamples } from '../location/examples'
import { membershipExamples } from '../membership/examples'
import { motorExamples } from '../motor/examples'
import { packagesExamples } from '../packages/examples'
import { profileExamples } from '../profile/examples'
import { recordsExamples } from '../records/examples'
import { searchExamples } from '../search/examples'
import { shopExamples } from '../shop/examples'
import { tradeinExamples } from '../tradein/examples'
import { visitExamples } from '../visit/examples'
import { voucherExamples } from '../voucher/examples'
import { type Asked, type Examples, tokenBy } from './asking'

/** One good request for each operation that changes something; each feature has its own. */
export const EXAMPLES: Examples = {
  ...accountExamples,
  ...activityExamples,
  ...appExamples,
  ...bookingExamples,
  ...catalogueExamples,
  ...creditExamples,
  ...emergencyExamples,
  ...eventsExamples,
  ...exampleExamples,
  ...gamesExamples,
  ...helpExamples,
  ...homeExamples,
  ...homecomingExamples,
  ...inboxExamples,
  ...insuranceExamples,
  ...locationExamples,
  ...membershipExamples,
  ...motorExamples,
  ...packagesExamples,
  ...profileExamples,
  ...recordsExamples,
  ...searchExamples,
  ...shopExamples,
  ...tradeinExamples,
  ...visitExamples,
  ...voucherExamples,
}

/** What the app sends there, and with whose token. */
export async function exampleOf(name: EndpointName): Promise<{ body: object; token?: string }> {
  const example = EXAMPLES[name] ?? {}
  const made = typeof example === 'function' ? await example() : example
  const [body, by] = Array.isArray(made) ? (made as Asked) : [made]
  return { body, token: tokenBy(by) }
}
