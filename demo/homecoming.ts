import type { homecomingEndpoints } from '@/data/endpoints/homecoming'
import { picture } from './addresses'
import { handlers } from './define'
import { homecomingRegistrationHandlers } from './homecomingRegistration'
import { homecomingSeatHandlers } from './homecomingSeats'
import { homecomingTicketHandlers } from './homecomingTickets'
import { homecomingTripHandlers } from './homecomingTrips'

const PRAYERS = [
  ['Doa Naik Kendaraan', 'prayer-ride'],
  ['Doa Bepergian', 'prayer-journey'],
  ['Doa Sahur', 'prayer-sahur'],
  ['Doa Buka Puasa', 'prayer-iftar'],
  ['Doa Sampai Tujuan', 'prayer-arrival'],
] as const

export const homecomingHandlers = {
  ...homecomingTripHandlers,
  ...homecomingRegistrationHandlers,
  ...homecomingSeatHandlers,
  ...homecomingTicketHandlers,
  ...handlers<typeof homecomingEndpoints>({
    getPrayerHomecoming: () => PRAYERS.map(([name, file]) => ({ name, image: picture(file) })),
  }),
}
