import { buildConfig } from '@/device/system/build'
import { isIos } from '@/device/system/constants'

/** The app's page in the store of this phone. */
export const storeListing = () =>
  isIos
    ? `https://apps.apple.com/id/app/id${buildConfig.ios.appleAppId}`
    : `https://play.google.com/store/apps/details?id=${encodeURIComponent(buildConfig.ApplicationId)}`
