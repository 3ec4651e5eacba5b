import { afterModal, hideModal, showModal } from '@/data/queue'

/** Asks somebody without a location to choose one; `onOk` usually opens the picker. */
export const showPopupLocation = (
  onOk?: () => void,
  text = 'Untuk menggunakan aplikasi, silahkan pilih lokasi kamu terlebih dahulu yaa!',
) =>
  showModal({
    title: 'Yuk pilih lokasi kamu',
    text,
    iconName: 'gps',
    buttonText: 'OK',
    onButtonPress: () => {
      hideModal()
      if (onOk) afterModal(onOk)
    },
  })
