import { showModal } from '@/data/modals'

export const showSoldOut = () =>
  showModal({
    title: 'Tiket mudik sudah habis',
    text: 'Maaf, kuota kursi sudah tidak tersedia. Kami tunggu partisipasi nya di tahun depan ya!\n\n',
    iconName: 'iconSorry2',
    popupType: 'bottom-sheet',
    buttonText: 'Oke',
  })
