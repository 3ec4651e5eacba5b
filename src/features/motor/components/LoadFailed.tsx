import type { StyleProp, ViewStyle } from 'react-native'
import { errorTexts } from '@/data/popups'
import { CardEmpty } from '@/ui/CardEmpty'

interface Props {
  error: unknown
  onRetry: () => unknown
  style?: StyleProp<ViewStyle>
}

/** Says why the motorcycles are not there, which is something else than having none. */
export const LoadFailed = ({ error, onRetry, style }: Props) => (
  <CardEmpty
    imageName="iconMotorFailed"
    text={errorTexts(error).text}
    hasButton
    buttonText="Coba Lagi"
    onButtonPress={onRetry}
    style={style}
  />
)
