import { accountHandlers } from './account'
import { activityHandlers } from './activity'
import { appHandlers } from './appConfig'
import { bookingHandlers } from './booking'
import { catalogueHandlers } from './catalogue'
import { creditHandlers } from './credit'
import { emergencyHandlers } from './emergency'
import { eventsHandlers } from './events'
import { finderHandlers } from './finder'
import { gamesHandlers } from './games'
import { helpHandlers } from './help'
import { homeHandlers } from './home'
import { homecomingHandlers } from './homecoming'
import { inboxHandlers } from './inbox'
import { insuranceHandlers } from './insurance'
import { locationHandlers } from './location'
import { membershipHandlers } from './membership'
import { motorHandlers } from './motor'
import { packagesHandlers } from './packages'
import { profileHandlers } from './profile'
import { recordsHandlers } from './records'
import { searchHandlers } from './search'
import { shopHandlers } from './shop'
import { tradeinHandlers } from './tradein'
import { visitHandlers } from './visit'
import { voucherHandlers } from './voucher'

/** Every operation that the demo backend answers: one file a feature, each typed by its endpoint lines. */
export const operations = {
  ...appHandlers,
  ...accountHandlers,
  ...locationHandlers,
  ...motorHandlers,
  ...membershipHandlers,
  ...voucherHandlers,
  ...finderHandlers,
  ...bookingHandlers,
  ...visitHandlers,
  ...homeHandlers,
  ...recordsHandlers,
  ...catalogueHandlers,
  ...shopHandlers,
  ...tradeinHandlers,
  ...creditHandlers,
  ...insuranceHandlers,
  ...packagesHandlers,
  ...emergencyHandlers,
  ...eventsHandlers,
  ...homecomingHandlers,
  ...helpHandlers,
  ...gamesHandlers,
  ...profileHandlers,
  ...activityHandlers,
  ...inboxHandlers,
  ...searchHandlers,
}
