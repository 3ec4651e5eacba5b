import { afterModal, showModal } from '@/data/queue'
import type { ModalOptions } from '@/data/records/modal'
import { requestPermissions } from '@/device/system/permissions'

/** Why the app wants to write into the phone's calendar. */
export const calendarPicture: ModalOptions = {
  title: 'Simpan jadwal servis di HP-mu yuk!',
  text: 'Silahkan izinkan akses ke kalender untuk menyimpan tanggal servismu.',
  iconName: 'iconCalendarSuccess',
}

/** The calendar can only be opened to the app in the phone's settings. */
export const showCalendarBlocked = (text: string, onClose: () => void) =>
  showModal({
    title: 'Akses Kalender Ditolak',
    text,
    iconName: 'iconFail',
    buttonYes: 'Pengaturan',
    onButtonPressYes: () => afterModal(() => void requestPermissions.openDeviceSettings()),
    buttonNo: 'Tutup',
    onButtonPressNo: onClose,
  })
