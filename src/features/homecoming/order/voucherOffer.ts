import { afterModal, showModal } from '@/data/modals'

const MODAL_STYLE = { iconName: 'img-get-voucher', popupType: 'bottom-sheet' } as const

/** Offers the service voucher. `claim` requests it, and resolves to whether that worked. */
export const offerVoucher = ({ claim, onContinue }: { claim: () => Promise<boolean>; onContinue: () => void }) =>
  showModal({
    ...MODAL_STYLE,
    title: 'Mau Gratis Voucher\nDiskon Servis?',
    text: 'Voucher diskon servis ini bisa digunakan untuk servis motor Velmo-mu nanti.\n',
    sheetDismissable: true,
    buttonNo: 'Tidak',
    onButtonPressNo: () => afterModal(onContinue),
    buttonYes: 'Ya, Mau',
    onButtonPressYes: async () => {
      if (await claim()) showVoucherClaimed(onContinue)
    },
  })

const showVoucherClaimed = (onContinue: () => void) =>
  showModal({
    ...MODAL_STYLE,
    title: 'Voucher Berhasil Diambil',
    text: 'Voucher bisa dilihat pada halaman ‘Voucher Saya’. Tunjukkan voucher tersebut kepada petugas servis setempat untuk menggunakannya.\n',
    sheetDismissable: false,
    buttonText: 'Ok, Mengerti',
    onButtonPress: () => afterModal(onContinue),
  })
