/*
 * What every feature may call, under one address: the place to look a name up. The app's own modules import each from where
 * it is made. What draws comes from `ui`, what one feature makes from
 * that feature.
 */

export { alert, defaultError } from '@/data/popups'
export * as PushRedirect from '@/data/push/redirect'
export { hideModal, showModal, showModalExpiredToken } from '@/data/queue'
export { type AutomationProps, automationTesting } from '@/data/testIds'
export { localCalendar } from '@/device/apps/calendar'
export { geoLocation } from '@/device/maps/position'
export { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
export { Tracker } from '@/device/reports/tracker'
export { moderateScale } from '@/device/screen/scale'
export { clearCacheOnAppUpdate, forceClearCache } from '@/device/storage/cache'
export { AES, ENC } from '@/device/storage/crypto'
export { STORAGE } from '@/device/storage/storage'
export { DEVICEINFO } from '@/device/system/deviceInfo'
export { requestPermissions } from '@/device/system/permissions'
export { PersonalityQuestionType as PersonalityAnswerType, voucherType as VoucherTypes } from '@/helpers/enums'
export { removeEmojis } from '@/helpers/texts'
export { FORMIKVALIDATION, VALIDATION } from '@/helpers/validators'
export { InputTouchField as FormTouchField } from '@/ui/fields/InputTouchField'
export { imageList as IMAGE_LIST } from '@/ui/pictures'
export { Analytics } from './analytics'
export { androidPermissions } from './androidPermissions'
export { APPCONST } from './constants'
export { Helpers } from './helpers'
export { Link } from './link'
export { REMOTECONFIG } from './services'
