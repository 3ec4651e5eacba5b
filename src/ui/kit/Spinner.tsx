import { ActivityIndicator, type ActivityIndicatorProps, type ColorValue } from 'react-native'
import { useKitStyle } from './kitStyle'

export function Spinner(props: ActivityIndicatorProps) {
  const { style, rest } = useKitStyle('Spinner', props)
  return <ActivityIndicator color={style.color as ColorValue} accessibilityLabel="Memuat" {...rest} />
}
