import type { BookingRecord } from '@/data/records/booking'
import { type Amount, printMileage } from '@/helpers/numbers'

/** "8.420 KM"; a workshop that read no odometer writes 0 or "-". */
export const mileageText = (mileage: Amount): string => (Number(mileage) > 0 ? printMileage(mileage, 'KM') || '-' : '-')

/** Where the service takes place, for the person: at home, or the workshop's name. */
export function placeOf({ booking_detail, destination_detail }: BookingRecord, isHome: boolean): string {
  if (!isHome) return booking_detail?.torve || '-'
  return destination_detail?.destination || destination_detail?.destination_detail || '-'
}
