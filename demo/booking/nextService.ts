import { DAY } from '../server/clock'
import { dayIn } from '../world/days'
import { type Motor, registeredMotors } from '../world/garage'
import { eachMorning, remind } from '../world/mornings'
import { bookingsOf, openBookingOf } from './bookings'
import { couponsOf } from './coupons'

/** In days. */
const EVERY = 120

/** When a motorcycle is to be serviced next: in time for the free service that it can still have. */
export function nextService(motor: Motor) {
  const { lastService = '', addedAt } = motor
  const free = couponsOf(motor).flatMap(({ is_available, kpb_expired: last }) =>
    is_available && last > lastService ? last : [],
  )
  return [dayIn(EVERY, lastService || addedAt), ...free].sort()[0] as string
}

const saidNo = ({ id, owner }: Motor) =>
  bookingsOf({ id: owner }).find(({ motor }) => motor === id)?.remindsOfNext === false

// A week before, on the day, and each week after it.
eachMorning(() => {
  for (const motor of registeredMotors()) {
    const daysLeft = (Date.parse(nextService(motor)) - Date.parse(dayIn())) / DAY
    if (daysLeft > 7 || daysLeft % 7 || openBookingOf(motor) || saidNo(motor)) continue
    const { id, owner, model, lastService } = motor
    const news = {
      title: `Servis ${model.name} ${daysLeft > 0 ? 'minggu depan' : 'sudah waktunya'}`,
      body: 'Booking sekarang supaya kamu bisa memilih jadwalnya.',
      navigate: 'Motor_Detail',
      navigateParams: { id },
    }
    remind(owner, news, () => motor.owner === owner && motor.lastService === lastService && !openBookingOf(motor))
  }
})
