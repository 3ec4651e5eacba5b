import { explainAndAsk } from '@/device/system/systemPermissions'

const read = () => explainAndAsk('readStorage')

export const androidPermissions = {
  requestReadExternalStorage: read,
  requestStorage: read,
  requestWriteExternalStorage: () => explainAndAsk('writeStorage'),
}
