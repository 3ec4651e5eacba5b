import { useEffect, useState } from 'react'
import { afterModal, showModal, withdrawModal } from '@/data/modals'
import type { ModalOptions } from '@/data/records/modal'
import { Button } from '@/ui/buttons/Button'
import type { BoxStyle } from '@/ui/pages/types'

interface Props {
  /** Opens the choice of payment methods. */
  onChange: () => unknown
  /**
   * Leaves the page if the user has already paid. Only for pages that don't check the payment themselves: a push
   * message that arrives during the question opens nothing.
   */
  onAlreadyPaid?: () => unknown
  style?: BoxStyle
}

/**
 * The button that changes the payment method. It first asks whether the user has already paid: the backend may not know
 * of the payment yet, and the user would pay twice.
 */
export function ChangeMethodButton({ onChange, onAlreadyPaid, style }: Props) {
  const [confirmation, setConfirmation] = useState<ModalOptions>()
  // The modal closes together with the button, for example when the payment arrives.
  useEffect(() => {
    if (!confirmation) return
    showModal(confirmation)
    return () => withdrawModal(confirmation)
  }, [confirmation])

  const confirmChange = () =>
    setConfirmation({
      title: 'Sudah membayar?',
      text: 'Kalau sudah, tunggu dulu kabar bahwa uangnya diterima, supaya kamu tidak membayar dua kali.',
      iconName: 'iconImportant',
      buttonYes: 'Belum, Ganti',
      onButtonPressYes: () => afterModal(onChange),
      buttonNo: 'Sudah, Tunggu',
      onButtonPressNo: onAlreadyPaid && (() => afterModal(onAlreadyPaid)),
    })
  return <Button full bordered text="Ganti Metode Pembayaran" onPress={confirmChange} style={style} />
}
