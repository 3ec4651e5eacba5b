import { useTransferMotorCards } from '@/data/queries/transferMotor'
import { TransferMotorCard } from '../components/TransferMotorCard'

/** Transfers of motorcycles that wait for somebody's word. */
export function TransferMotorSection() {
  const { transferMotor, actionCloseTransferMotorCard } = useTransferMotorCards()
  return <TransferMotorCard transferMotor={transferMotor} onPress={actionCloseTransferMotorCard} />
}
