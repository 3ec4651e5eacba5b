import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { afterModal, hideModal, showModal } from '@/data/queue'
import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { Text } from '@/ui/kit/Text'
import { AutoSizeText } from '@/ui/texts/AutoSizeText'
import { appColors, appMetrics } from '@/ui/theme'

/** Points, written large. */
export const PopupPoint = ({ value }: { value?: number | null }) => (
  <View>
    <Text bold center style={styles.value}>
      {value ?? 0}
    </Text>
    <Text semibold center>
      Poin
    </Text>
  </View>
)

/** A voucher bought with points brought some points itself. */
export const showPopupPointsAcquired = (points: number) =>
  showModal({
    title: 'Selamat',
    text: 'Kamu mendapatkan poin tambahan setelah pembelian voucher sebesar',
    iconName: 'iconKirava',
    resizeMode: 'contain',
    adContent: <PopupPoint value={points} />,
    buttonText: 'Selesai',
    onButtonPress: () => userAction.set({ showVoucherPoint: null }),
  })

/** Tells of such points on the page that is open, once. */
export function usePointsAcquired(isFocused: boolean) {
  const points = useAppSelector(({ userFlow }) => userFlow.showVoucherPoint)
  useEffect(() => {
    if (points && isFocused) showPopupPointsAcquired(points)
  }, [points, isFocused])
}

/** A first-reward voucher waits to be taken. */
export const showPopupMotorVoucher = () =>
  showModal({
    title: 'Promo Khusus!',
    text: 'Ayo jangan lupa untuk ambil voucher kamu!',
    iconName: 'iconPriceNotif',
    buttonText: 'Ambil',
    onButtonPress: () => {
      setTimeout(() => RootNavigation.navigate('Motor_SelectVoucher'), 200)
    },
    footerText: 'Tidak nanti saja',
    footerAction: hideModal,
  })

/** A voucher that gives points has given them already, or gives them now. */
export const showPopupModalPoint = (points: number, place: 'inventory' | 'history') =>
  showModal({
    ...(place === 'history'
      ? { title: 'Terjadi kesalahan', text: 'Poin sudah diambil' }
      : {
          title: `Anda menerima ${points} poin`,
          text: 'Tukarkan poin anda dengan berbagai voucher menarik dari kami',
        }),
    iconName: 'iconGetPoint',
    buttonText: 'Ok',
  })

/** An order has one voucher: another one takes its place. */
export const showChangeConfirmationPopup = (onConfirm: () => void = () => undefined) =>
  showModal({
    title: 'Yakin ganti voucher?',
    text: 'Promo voucher yang kamu gunakan akan terganti ya!',
    iconName: 'iconVoucherDanger',
    iconStyle: { width: appMetrics.screenWidth * 0.7 },
    buttonNo: 'Kembali',
    buttonYes: 'Tukar',
    onButtonPressYes: () => afterModal(onConfirm),
  })

/** A code to be shown at the till. `onOk` follows its button, not its closing. */
export const showVoucherCode = (code: string, onOk?: () => void) =>
  showModal({
    title: 'Kode Voucher Anda',
    adContent: (
      <View style={styles.code}>
        <AutoSizeText bold center black fontSize={30} numberOfLines={1}>
          {code}
        </AutoSizeText>
      </View>
    ),
    buttonText: 'Ok',
    onButtonPress: () => afterModal(() => onOk?.()),
    // Whoever only looks at the code keeps the voucher.
    ...(onOk && { footerText: 'Tutup', footerAction: hideModal }),
  })

/** Claiming uses the voucher up. */
export const showClaimPopup = (onClaim: () => void) =>
  showModal({
    title: 'Klaim Voucher',
    text: 'Voucher akan langsung terpakai saat kamu klaim. Pastikan kamu langsung menggunakan voucher ini ya.',
    iconName: 'iconPriceNotif',
    buttonText: 'KLAIM',
    onButtonPress: () => afterModal(onClaim),
    footerText: 'Nanti saja',
    footerAction: hideModal,
  })

const styles = StyleSheet.create({
  value: { fontSize: 52, lineHeight: 64 },
  code: { padding: appMetrics.gutter.base, borderRadius: 10, backgroundColor: appColors.collection.softGray },
})
