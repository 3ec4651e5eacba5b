import type { StyleProp, ViewStyle } from 'react-native'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'

interface Props {
  /** What it was to be. */
  thing?: 'Halaman' | 'Dokumen' | 'Game'
  /** Without it the address is to blame, and another try would change nothing. */
  onRetry?: () => void
  style?: StyleProp<ViewStyle>
}

/** Stands in for a web page or document that can't be shown. */
export const NotOpened = ({ thing = 'Halaman', onRetry, style }: Props) => (
  <CardEmpty
    imageName="iconFail"
    title={`${thing} belum bisa dibuka`}
    text={onRetry ? 'Periksa koneksi internet kamu.' : 'Alamatnya tidak dikenal.'}
    hasButton={!!onRetry}
    buttonText="Coba Lagi"
    onButtonPress={onRetry}
    style={style}
  />
)
