import { buildConfig } from '@/device/system/build'

/** Base addresses and keys of the backend and of the map service that the app asks directly. */
export const FETCHCONFIG = {
  apiUrl: { url: buildConfig.API_URL },
  google: {
    url: {
      maps: buildConfig.GooleMapBaseUrl,
      vision: `${process.env.EXPO_PUBLIC_VISION_URL || buildConfig.API_URL}/v1/images:annotate`,
    },
    path: {
      geocode: '/api/geocode/json',
      placeAutocomplete: '/api/place/autocomplete/json',
      placeDetails: '/api/place/details/json',
      directions: '/api/directions/json',
    },
    key: buildConfig.GoogleMapsApiKey,
  },
}
