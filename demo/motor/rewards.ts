import type { motorEndpoints } from '@/data/endpoints/motor'
import { formatDate } from '@/helpers/dates'
import { picture } from '../server/addresses'
import { clock, DAY } from '../server/clock'
import { handlers, refuse } from '../server/define'
import { remember } from '../server/state'
import { giveVoucher } from '../voucher/held'
import { dayIn } from '../world/days'
import { type Motor, motorsOf } from '../world/garage'
import type { Person } from '../world/people'

const memory = remember({
  /** Engine numbers of the motorcycles whose voucher has been chosen. */
  rewardedMotors: () => new Set<string>(),
})

const YEAR = 365 * DAY

const OIL = 901
const REWARD_OFFERS = [
  { id: OIL, name: 'Gratis Oli Mesin 0,8 L', image: 'voucher-oil' },
  { id: 902, name: 'Diskon Jasa Servis 50%', image: 'voucher-service' },
  { id: 903, name: 'Gratis Cuci Motor 3 Kali', image: 'voucher-wash' },
]

/** An electric motorcycle takes no oil. */
const offersFor = ({ model }: Motor) => REWARD_OFFERS.filter(({ id }) => !(model.batteries && id === OIL))

const TERMS =
  '<ul><li>Berlaku di semua Torve.</li><li>Tunjukkan voucher sebelum servis dimulai.</li><li>Tidak dapat diuangkan.</li></ul>'

const rewardDeal = ({ id, name, image }: (typeof REWARD_OFFERS)[number]) => ({
  id,
  name,
  image: picture(image),
  logo: picture('logo-torve'),
  expiry_date: dayIn(90),
  detail: TERMS,
})

/** The new motorcycle whose reward the person may still choose. */
export const motorWithReward = (person: Person) =>
  motorsOf(person).find(
    ({ engine, sale, addedAt }) =>
      sale &&
      clock.now() - new Date(sale.bought).getTime() < YEAR / 4 &&
      clock.now() - new Date(addedAt).getTime() < YEAR / 12 &&
      !memory.rewardedMotors.has(engine),
  )

export const rewardHandlers = handlers<typeof motorEndpoints>()({
  motorFirstReward: ({ user }) => {
    const motor = motorWithReward(user)
    if (!motor) return []
    return offersFor(motor).map((offer) => {
      const deal = rewardDeal(offer)
      return { ...deal, expired_at: formatDate(deal.expiry_date, 'DD MMMM YYYY') }
    })
  },

  motorChooseFirstReward: ({ user, body }) => {
    const motor = motorWithReward(user)
    if (!motor) throw refuse('Kamu sudah mengambil voucher untuk motor ini. Cek di Voucher Saya, ya.')
    const offer = offersFor(motor).find(({ id }) => id === Number(body.id))
    if (!offer) throw refuse('Voucher ini tidak dapat dipilih')
    memory.rewardedMotors.add(motor.engine)
    giveVoucher(
      user,
      { ...rewardDeal(offer), type: 'torve', category: { id: 1 } },
      { serves: 'H2', engine: motor.engine },
    )
  },
})
