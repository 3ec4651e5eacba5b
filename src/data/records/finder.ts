import type { Amount } from '@/helpers/numbers'
import type { ServerFlag } from './profile/profile'

interface Reviews {
  rating?: Amount
  total_rating?: Amount
  comments?: { message?: string; rating?: Amount }[] | null
}

/** When a place is open, in the form of its kind. The texts are shown as they come and never compared with the clock. */
export interface OpeningSchedule {
  /** Today, for workshops and dealers. */
  open_hour?: string | null
  closed_hour?: string | null
  /** A whole line for each weekday, Monday first, for gas stations. */
  opening?: string[] | null
  /** The week of a workshop; `day` is 1 for Monday and 7 for Sunday. */
  schedule?: { title?: string; data?: { day?: Amount; open_hour?: string; closed_hour?: string }[] | null } | null
  /** The week of a dealer. */
  dealerSchedule?: { title?: string; data?: { day?: string; time?: string }[] | null } | null
  /** For electric places, whose `desc` is markup. */
  weekday_open?: string | null
  weekday_close?: string | null
  weekend_open?: string | null
  weekend_close?: string | null
  '24_hours'?: ServerFlag | null
  desc?: string | null
}

/** A point of the network: a workshop (Torve), one of its outlets, a dealer, a gas station or an electric place. */
export interface TorveRecord extends OpeningSchedule {
  id?: number | string
  name?: string
  address?: string
  city_name?: string
  city_code?: string
  /** A text may carry a decimal comma: `coordinateOf` reads every form. */
  latitude?: Amount
  longitude?: Amount
  /** What a search in the workshop picker looks through. */
  search_name?: string
  type?: string
  is_dealer?: ServerFlag
  /** The person's last service was here. */
  star?: ServerFlag
  is_lastVisited?: ServerFlag
  /** An outlet of a workshop. */
  is_pos_service?: ServerFlag
  /** Takes service bookings. */
  is_service?: ServerFlag
  is_ev?: ServerFlag
  motor_category?: string
  /** Holds "1" for a dealer and "2" for a workshop. */
  tags?: string
  pos_services?: TorveRecord[] | null
  torve_vur?: Amount
  motorcycle_vur?: Amount
  /** The workshop's dealer code, which bookings and purchases send. */
  torve_vtk_code?: string
  torve_code?: string

  phone_number?: string | null
  sms?: string | null
  whatsapp_number?: string | null
  email?: string | null
  website?: string | null
  googleMapsUrl?: string | null

  facility?: { title?: string; data?: { image?: string; name?: string }[] | null } | null
  image?: { data?: { id: number | string; image: string }[] | null } | null
  /** Lists carry the figures themselves, details under `data`. */
  rating?: { rating?: Amount; total_rating?: Amount; data?: Reviews | null } | null

  /** From the server; `setDistance` puts the kilometres from the person in its place. Picker lists give metres. */
  distance?: Amount
  distanceFromAPI?: Amount
  distanceOrigin?: Amount
  marker_distance?: number
  isUser?: boolean
}

/** A kind of electric place. */
export interface EvPointCategory {
  id: number | string
  name: string
}
