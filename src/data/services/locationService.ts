import { IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { geoLocation } from '@/device/maps/position'

type Parent = { path?: number | string }

export const locationService = {
  /** Where the person lives, as the backend remembers it. */
  getAutoFillLocation: () => FETCH.autofillLocation(),
  updateAutoFillLocation: (body: Content<'geoLocationUpdate'>) =>
    FETCH.geoLocationUpdate({ showLoading: true, loadingType: 'block' }, body),
  /** Reports where the device is. */
  updateUserLocation: (body: Content<'userLocation'>) => FETCH.userLocation({}, body),
  getLocation: () => geoLocation.getCurrentPosition(),

  getProvinces: () => FETCH.getProvince(IMPATIENT),
  getCities: (params: Content<'getCityByProvince'>) => FETCH.getCityByProvince(IMPATIENT, params),
  getSubdistricts: ({ path }: Parent) => FETCH.getDistricByCity(IMPATIENT, {}, path),
  getVillages: ({ path }: Parent) => FETCH.getVillageByDistrict(IMPATIENT, {}, path),
}
