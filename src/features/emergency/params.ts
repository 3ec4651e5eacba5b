import type { MotorRecord } from '@/data/records/motor'
import type { Coordinate, Region } from '@/device/maps/map'

type Id = number | string

export type EmergencyFormParams =
  | {
      /** From the chooser of motorcycles. */
      motorData?: MotorRecord
      isMotorDataFill?: boolean
      /** From the map. */
      updatedCoords?: Coordinate
    }
  | undefined

export type MapPickerParams = { coordinate?: Region } | undefined

/** What is wrong. */
export interface Told {
  problems: Id[]
  words: string
}

/** Where help is needed, and by which motorcycle. */
export interface ReasonParams {
  province_id: Id
  city_id: Id
  emergency_address: string
  coordinates: Coordinate
  location_notes?: string
  motor_id: Id
  /** Whoever goes back to correct the place needn't tell anew what is wrong: the form keeps it. */
  told: Told
  onTold: (told: Told) => void
}

export type ConfirmationLocationParams = { isGps?: boolean } | undefined

export type EmergencyDetailParams = { id?: Id } | undefined

export type EmergencyRatingParams =
  | {
      custAddress?: string
      /** Names what is rated; without it, the service that was looked at last. */
      id?: Id
      type?: string
      bookingType?: string
      orderType?: string
      rating_id?: Id
    }
  | undefined

export interface EmergencyReasonParams {
  phone_number: string
  call_id: Id
  location: { lat: number; lng: number }
}
