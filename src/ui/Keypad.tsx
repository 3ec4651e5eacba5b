import { StyleSheet, View } from 'react-native'
import { vibrate } from '@/device/vibrate'
import { BaseTouch } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

export const ERASE = '«'
const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '', '0', ERASE]

export interface NumberKeyProps {
  /** Three a row; an empty one leaves its place free. */
  keys?: string[]
  onPressKey?: (key: string) => void
  disabled?: boolean
}

/** The keypad of PINs and amounts. The key "«" is reported like the digits. */
export function NumberKey({ keys = KEYS, onPressKey, disabled = false }: NumberKeyProps) {
  return (
    <View style={styles.grid}>
      {keys.map((key, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a key is its place
        <Key key={index} text={key} testID={`ButtonField_${index}`} disabled={disabled} onPress={onPressKey} />
      ))}
    </View>
  )
}

interface KeyProps {
  text: string
  testID: string
  disabled: boolean
  onPress?: (key: string) => void
}

function Key({ text, testID, disabled, onPress }: KeyProps) {
  if (!text) return <View style={styles.key} />
  const press = () => {
    vibrate(12)
    onPress?.(text)
  }
  return (
    <BaseTouch
      testID={testID}
      accessibilityLabel={text === ERASE ? 'Hapus' : text}
      disabled={disabled}
      onPress={press}
      style={styles.key}
    >
      <Text bold size24 center style={{ color: disabled ? appColors.text.gray : appColors.text.black }}>
        {text}
      </Text>
    </BaseTouch>
  )
}

const side = appMetrics.screenWidth / 3 - 32

const styles = StyleSheet.create({
  grid: { width: side * 3.6, alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap' },
  key: { width: side * 1.2, height: side * 0.9, alignItems: 'center', justifyContent: 'center' },
})
