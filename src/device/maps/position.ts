import { locate } from '@/device/maps/locator'
import type { Position, PositionOptions } from '@/device/maps/position.types'
import { consoleLog } from '@/device/reports/log'
import { offerSettings, requestPermissions } from '@/device/system/permissions'

export type { Position, PositionOptions }

const DEFAULTS: PositionOptions = { enableHighAccuracy: true, timeout: 20_000, maximumAge: 1000 }

/** The device position without any popup: fails with {`isError`} when refused, else with the service's own error. */
export async function readPosition(options: PositionOptions = DEFAULTS): Promise<Position> {
  if (!(await geoLocation.hasLocationPermission())) throw { isError: true }
  return locate(options)
}

export const geoLocation = {
  hasLocationPermission: (): Promise<boolean> => requestPermissions.requestGeoLocationPermissions(),

  /**
   * The device position. Where the phone's location is switched off the system offers to switch it on; a refused
   * permission opens the popup that leads to the settings and fails at once with {`isError`}.
   */
  async getCurrentPosition(options: PositionOptions = DEFAULTS): Promise<Position> {
    let allowed: boolean
    try {
      allowed = await geoLocation.hasLocationPermission()
    } catch (error) {
      consoleLog('ERROR getCurrentPosition', error)
      throw error
    }
    if (allowed) return locate(options, true)
    offerSettings('Akses GPS Ditolak', 'Harap aktifkan izin GPS untuk mengakses lokasi Kamu')
    throw { isError: true }
  },
}
