import { requestPermissions } from '@/device/system/permissions'

const granted = async (request: () => Promise<boolean>) => ((await request()) ? 'granted' : undefined)
const read = () => granted(requestPermissions.requestAndroidReadExtStoragePermissions)

export const androidPermissions = {
  requestReadExternalStorage: read,
  requestStorage: read,
  requestWriteExternalStorage: () => granted(requestPermissions.requestAndroidWriteExtStoragePermissions),
}
