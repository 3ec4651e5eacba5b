import { get, post, upload } from './define'

export const creditEndpoints = {
  checkSavedData: post(),
  creditPriorityCheck: post(),
  creditScoreCheckNik: post(),
  creditScoreGetConfig: post(),
  creditScoreSubmit: post(),
  creditScoreUploadKtp: upload(),
  getJorfCustomerContract: get(),
  getJorfInstallmentList: get(),
  getToggleReminder: get(),
  jorfBilling: post(),
  jorfRecordContract: post(),
  postToggleReminder: post(),
  pqsStatusCheck: post(),
}
