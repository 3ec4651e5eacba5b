/*
 * The names that every feature calls, in one place. Those that draw (`IMAGE_LIST`, `withTourHOC`, `MapViewDirections`)
 * come from `ui`, those of one feature from that feature.
 */
export { type AutomationProps, automationTesting } from '@/data/automation'
export { Helpers } from '@/data/helpers'
export { alert, defaultError } from '@/data/popups'
export { hideModal, showModal, showModalExpiredToken } from '@/data/queue'
export { REMOTECONFIG } from '@/data/services/firebase'
export { Analytics } from '@/device/analytics'
export { clearCacheOnAppUpdate, forceClearCache } from '@/device/cache'
export { localCalendar } from '@/device/calendar'
export { APPCONST } from '@/device/constants'
export { AES, ENC } from '@/device/crypto'
export { DEVICEINFO } from '@/device/info'
export { Link } from '@/device/links'
export { androidPermissions, requestPermissions } from '@/device/permissions'
export { geoLocation } from '@/device/position'
export { moderateScale } from '@/device/scale'
export { STORAGE } from '@/device/storage'
export { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
export { Tracker } from '@/device/tracker'
export { removeEmojis } from '@/helpers/texts'
export { FORMIKVALIDATION, VALIDATION } from '@/helpers/validators'
