import { afterModal, showModal } from '@/data/modals'
import { defaultError } from '@/data/popups'
import type { TransferMotorRecord } from '@/data/records/transfer'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { decideTransfer } from '../api/transfer'

const DECISIONS = {
  approve: {
    confirmation: {
      title: 'Transfer Motor Kamu ke Akun Lain?',
      text: 'Apakah Kamu yakin akan mentransfer motor ini dari profil Kamu?',
      buttonYes: 'Ya, Transfer',
    },
    result: {
      title: 'Motor Berhasil Ditransfer',
      text: 'Data motor Kamu sudah berhasil ditransfer ke akun tujuan',
      iconName: 'iconTransferMotorSuccess',
    },
  },
  reject: {
    confirmation: {
      title: 'Apakah Kamu Ingin Membatalkan Transfer?',
      text: 'Proses transfer motor Kamu ke akun tujuan akan dibatalkan',
      buttonYes: 'Batalkan',
    },
    result: {
      title: 'Transfer Motor Dibatalkan',
      text: 'Proses transfer motor Kamu ke akun tujuan akan dibatalkan',
      iconName: 'iconTransferMotorFailed',
    },
  },
}

/** Asks the owner to confirm the decision, then sends it to the backend. */
function confirmDecision(
  { id, warning }: TransferMotorRecord,
  decision: keyof typeof DECISIONS,
  reload: () => unknown,
) {
  const { confirmation, result } = DECISIONS[decision]
  const sendDecision = async () => {
    try {
      await decideTransfer(id, decision)
    } catch (error) {
      return defaultError(error)
    }
    if (decision === 'approve')
      appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.acceptTransferMotor, { motor_id: id })
    showModal({
      ...result,
      buttonText: 'Kembali Ke Transfer Motor',
      onButtonPress: () => afterModal(reload),
    })
  }
  showModal({
    ...confirmation,
    text: decision === 'approve' && warning ? `${confirmation.text} ${warning}` : confirmation.text,
    iconName: 'iconTransferMotor',
    buttonNo: 'Kembali',
    onButtonPressYes: () => afterModal(sendDecision),
  })
}

export const confirmApproval = (record: TransferMotorRecord, reload: () => unknown) =>
  confirmDecision(record, 'approve', reload)
export const confirmRejection = (record: TransferMotorRecord, reload: () => unknown) =>
  confirmDecision(record, 'reject', reload)
