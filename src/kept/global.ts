/*
 * What every feature may call, under one address: the place to look a name up. The app's own modules import each from where
 * it is made. What draws (`IMAGE_LIST`, `withTourHOC`, `MapViewDirections`) comes from `ui`, what one feature makes from
 * that feature.
 */

export { alert, defaultError } from '@/data/popups'
export { hideModal, showModal, showModalExpiredToken } from '@/data/queue'
export { REMOTECONFIG } from '@/data/services/firebase'
export { type AutomationProps, automationTesting } from '@/data/testIds'
export { localCalendar } from '@/device/apps/calendar'
export { Link } from '@/device/apps/links'
export { geoLocation } from '@/device/maps/position'
export { Analytics } from '@/device/reports/analytics'
export { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
export { Tracker } from '@/device/reports/tracker'
export { moderateScale } from '@/device/screen/scale'
export { clearCacheOnAppUpdate, forceClearCache } from '@/device/storage/cache'
export { AES, ENC } from '@/device/storage/crypto'
export { STORAGE } from '@/device/storage/storage'
export { APPCONST } from '@/device/system/constants'
export { DEVICEINFO } from '@/device/system/deviceInfo'
export { androidPermissions, requestPermissions } from '@/device/system/permissions'
export { removeEmojis } from '@/helpers/texts'
export { FORMIKVALIDATION, VALIDATION } from '@/helpers/validators'
export { Helpers } from './helpers'
