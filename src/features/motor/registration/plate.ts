import { rodanaRegex } from '@/helpers/codes'
import { addVehicleSpace } from '@/helpers/texts'

/** What the plate field holds after each key: "b4546ta" becomes "B 4546 TA"; an unfinished plate stays as typed. */
export function createVehicleNumber(typed: string): string {
  const plate = rodanaRegex.vehicle.test(typed) ? addVehicleSpace(typed).toUpperCase() : typed
  return plate.replace(/[^a-z\d\s]/gi, '')
}
