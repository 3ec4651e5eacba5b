import { FETCH } from '@/data/fetch'

type Place = number | string | null

export const merchantService = {
  getMerchantDashboard: ({
    regionId = '',
    latitude = '0.0',
    longitude = '0.0',
  }: {
    regionId?: Place
    latitude?: Place
    longitude?: Place
  }) =>
    FETCH.getMerchant(
      { requestName: 'merchantDashboard' },
      { region_id: regionId, personalization: 1, lat: latitude, lon: longitude },
    ),
}
