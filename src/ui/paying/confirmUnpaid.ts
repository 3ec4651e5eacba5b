import { afterModal, showConfirmModal } from '@/data/modals'

/**
 * Returns the handler of a button that changes the payment method. It first asks whether the user has already paid, as
 * the backend may learn of a payment later: then `onAlreadyPaid` is called instead of `onChange`, so that the user
 * doesn't pay twice. Pass `onAlreadyPaid` from a page that doesn't check the payment itself, because a push message that
 * arrives during the question opens nothing.
 */
export const confirmUnpaid = (onChange: () => unknown, onAlreadyPaid?: () => unknown) => async () => {
  const isUnpaid = await showConfirmModal({
    title: 'Sudah membayar?',
    text: 'Kalau sudah, tunggu dulu kabar bahwa uangnya diterima, supaya kamu tidak membayar dua kali.',
    iconName: 'iconImportant',
    buttonYes: 'Belum, Ganti',
    buttonNo: 'Sudah, Tunggu',
    onButtonPressNo: onAlreadyPaid && (() => afterModal(onAlreadyPaid)),
  })
  if (isUnpaid) onChange()
}
