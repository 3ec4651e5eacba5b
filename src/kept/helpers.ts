import * as addingMotor from '@/data/addingMotor'
import { saveSvgToDevice } from '@/data/capture'
import * as navigation from '@/data/navigationHelpers'
import * as offerButton from '@/data/offerButton'
import { createFormData } from '@/data/request/formData'
import { getCameraQualityConfig, getCombineMdConfig } from '@/data/store/selectors'
import * as surveyPopup from '@/data/surveyPopup'
import * as tipPopup from '@/data/tipPopup'
import { consoleLog, consoleWarn } from '@/device/reports/log'
import { rodanaDecrypt, rodanaEncrypt } from '@/device/storage/crypto'
import type { PickedPicture } from '@/device/storage/files'
import { appVersioning, buildConfig } from '@/device/system/build'
import { isIos } from '@/device/system/constants'
import { DEVICEINFO } from '@/device/system/deviceInfo'
import * as bookings from '@/helpers/bookings'
import * as dates from '@/helpers/dates'
import * as finderLists from '@/helpers/finderLists'
import * as lists from '@/helpers/lists'
import * as motorReports from '@/helpers/motorReports'
import * as numbers from '@/helpers/numbers'
import { simStnkData } from '@/helpers/papers'
import * as params from '@/helpers/params'
import * as places from '@/helpers/places'
import * as screens from '@/helpers/screens'
import * as shareTexts from '@/helpers/shareTexts'
import * as texts from '@/helpers/texts'
import * as timeLeft from '@/helpers/timeLeft'
import * as single from './singleHelpers'

const createPhotoDataImagePicker = ({ uri, fileName, type, size = 0 }: PickedPicture) => ({
  uri,
  name: fileName,
  type,
  size,
})

/** All helpers under one name. */
export const Helpers = {
  ...dates,
  ...lists,
  ...numbers,
  ...params,
  ...places,
  ...finderLists,
  ...bookings,
  ...motorReports,
  ...screens,
  ...shareTexts,
  ...texts,
  ...timeLeft,
  ...navigation,
  ...addingMotor,
  ...offerButton,
  ...surveyPopup,
  ...tipPopup,
  ...single,

  getCombineMdConfig,
  getCameraQualityConfig,
  createFormData,
  simStnkData,
  saveSvgToDevice,
  createPhotoDataImagePicker,

  isIos: () => isIos,
  isIphoneXorAbove: () => isIos && (DEVICEINFO.hasNotch || DEVICEINFO.hasDynamicIsland),
  getAppId: () => buildConfig.ApplicationId,
  /** Short name of the dealer's edition. */
  getMdUniqueName: () => buildConfig.uniqueName,
  appVersioning,

  rodanaEncrypt,
  rodanaDecrypt,
  consoleLog,
  consoleWarn,
  consoleError: consoleWarn,
}
