import { rodanaRegex } from '@/helpers/codes'
import { addVehicleSpace } from '@/helpers/texts'

/** What the plate field holds after each key: "b4546ta" becomes "B 4546 TA"; an unfinished plate stays as typed. */
export function createVehicleNumber(given?: string | null): string {
  // A link or a message may hold anything.
  const typed = String(given ?? '')
  const plate = rodanaRegex.vehicle.test(typed) ? addVehicleSpace(typed).toUpperCase() : typed
  return plate.replace(/[^a-z\d\s]/gi, '')
}
