import type { StyleProp, ViewStyle } from 'react-native'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'

interface Props {
  /** What couldn't be opened. */
  subject?: 'Halaman' | 'Dokumen' | 'Game'
  /** Loads the page again. Without it the text says that the address is unknown, as a retry wouldn't help. */
  onRetry?: () => void
  style?: StyleProp<ViewStyle>
}

/** Shown in place of a web page or document that can't be opened. */
export const OpenFailed = ({ subject = 'Halaman', onRetry, style }: Props) => (
  <CardEmpty
    imageName="iconFail"
    title={`${subject} belum bisa dibuka`}
    text={onRetry ? 'Periksa koneksi internet kamu.' : 'Alamatnya tidak dikenal.'}
    hasButton={!!onRetry}
    buttonText="Coba Lagi"
    onButtonPress={onRetry}
    style={style}
  />
)
