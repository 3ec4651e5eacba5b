import { alert } from '@/data/popups'
import { showModal } from '@/data/queue'
import { getErrorMsg } from '@/helpers/params'
import { appMetrics } from '@/ui/theme'
import { showPopupExtraOtp } from './otpNotices'

const HALF = appMetrics.screenWidth / 2
const nothing = () => {}

/** Codes by WhatsApp, or one after the other, are used up; a last one goes by SMS. */
export const showMaxOTPAttempts_V2 = (sendBySms?: () => void) => showPopupExtraOtp(3, 'SMS', sendBySms)

/** The number that somebody registers with, or changes to, has an account already. */
export const showPopupAlreadyRegistered = (login = nothing, _customerService = nothing) =>
  showModal({
    popupType: 'bottom-sheet',
    title: 'Nomor sudah terdaftar',
    text: 'Nomor ini sudah terdaftar pada sistem. Yuk login sekarang!',
    iconName: 'img-empty-result',
    buttonText: 'Login',
    onButtonPress: login,
  })

const ADVICE =
  'Untuk menjaga keamanan akun, mohon hindari penggunaan password yang terlalu umum. Silakan coba kombinasi unik lainnya.'

/** The backend refuses a password that everybody tries first. */
export const showPopupCommonPassword = (title?: string | null, body?: { msg?: string } | null) =>
  showModal({
    popupType: 'bottom-sheet',
    title: title || 'Password Terlalu Umum',
    text: body?.msg || ADVICE,
    iconName: 'img-password-weak',
    iconStyle: { width: HALF, height: HALF },
    buttonText: 'Ubah',
  })

/** A sign-in at Google or Facebook came to nothing. */
export const loginSocMedError = (error: unknown) =>
  /cancel/i.test(String(error))
    ? alert('Login Dibatalkan', 'Kamu belum memilih akun. Silakan coba lagi.', 'iconFail')
    : alert('Login Gagal', getErrorMsg(error), 'iconFail')
