import { requestWithExplanation } from '@/device/system/systemPermissions'

const requestRead = () => requestWithExplanation('readStorage')

export const androidPermissions = {
  requestReadExternalStorage: requestRead,
  requestStorage: requestRead,
  requestWriteExternalStorage: () => requestWithExplanation('writeStorage'),
}
