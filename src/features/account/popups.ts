import { hideModal, showModal } from '@/data/queue'

/** The codes are used up but for a last one, which goes by SMS. */
export const showMaxOTPAttempts_V2 = (sendBySms: () => void = () => {}) =>
  showModal({
    title: 'Permintaan OTP Habis!',
    text: 'Kamu telah melakukan 3 kali permintaan OTP. Masih ada 1 kali kesempatan terakhir nih, dapatkan kode OTP-mu melalui SMS.\n\n',
    iconName: 'iconFail',
    buttonText: 'Kirim OTP Via SMS',
    onButtonPress: () => {
      hideModal()
      sendBySms()
    },
  })

/** Somebody registers, or changes to, a number that has an account. */
export function showPopupAlreadyRegistered(_login: () => void = () => {}, _customerService: () => void = () => {}) {}

/** The backend refuses a password that everybody tries first. */
export function showPopupCommonPassword(_title?: string, _body?: { msg?: string }) {}
