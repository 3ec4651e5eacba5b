import { ActivityIndicator, type ActivityIndicatorProps, type ColorValue } from 'react-native'
import { useLook } from './look'

export function Spinner(props: ActivityIndicatorProps) {
  const { style, rest } = useLook('Spinner', props)
  return <ActivityIndicator color={style.color as ColorValue} accessibilityLabel="Memuat" {...rest} />
}
