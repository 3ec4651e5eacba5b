import { IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { geoLocation } from '@/device/maps/position'

type Parent = { path?: number | string }

export const locationService = {
  /** Where the person lives, as the backend remembers it. */
  getAutoFillLocation: (params: Content<'autofillLocation'> = {}) =>
    FETCH.autofillLocation({ requestName: 'locationService.getAutoFillLocation' }, params),
  updateAutoFillLocation: (body: Content<'geoLocationUpdate'>) =>
    FETCH.geoLocationUpdate(
      { requestName: 'locationService.updateAutoFillLocation', showLoading: true, loadingType: 'block' },
      body,
    ),
  /** Reports where the device is. */
  updateUserLocation: (body: Content<'userLocation'>) =>
    FETCH.userLocation({ requestName: 'locationService.updateUserLocation' }, body),
  getLocation: () => geoLocation.getCurrentPosition(),

  getProvinces: () => FETCH.getProvince({ requestName: 'provinces', ...IMPATIENT }, {}),
  getCities: (params: Content<'getCityByProvince'>) =>
    FETCH.getCityByProvince({ requestName: 'cities', ...IMPATIENT }, params),
  getSubdistricts: ({ path }: Parent) =>
    FETCH.getDistricByCity({ requestName: 'subdistricts', ...IMPATIENT }, {}, path),
  getVillages: ({ path }: Parent) => FETCH.getVillageByDistrict({ requestName: 'villages', ...IMPATIENT }, {}, path),
}
