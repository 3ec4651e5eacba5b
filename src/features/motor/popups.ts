import { alert } from '@/data/popups'
import { afterModal, showModal } from '@/data/queue'

/** The searched sales records don't know the engine number; others may, by the province of the sale. */
export const showPopupEngineNotFound = (onPressOk?: () => void) =>
  showModal({
    popupType: 'bottom-sheet',
    title: 'Tidak Bisa Menambahkan Motor',
    text: 'Cek kembali nomor mesin atau <b>pilih provinsi pembelian motor</b> untuk melanjutkan proses daftar motormu',
    iconName: 'iconMotorWarning',
    buttonNo: 'Input Nomor Mesin',
    buttonYes: 'Pilih Provinsi',
    onButtonPressYes: () => onPressOk && afterModal(onPressOk),
  })

export const showPopupEngineNotFoundCDB = () =>
  alert(
    'Terjadi kesalahan saat verifikasi',
    'Mohon cek kembali data motor yang dimasukkan atau silahkan coba lagi setelah beberapa saat',
    'iconFail',
    'Ok',
  )

/** For a failure that the person knows of already. */
export const alreadyTold = () => {}
