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
      {keys.map((key, index) =>
        key ? (
          <BaseTouch
            key={key}
            testID={`ButtonField_${index}`}
            accessibilityLabel={key === ERASE ? 'Hapus' : key}
            disabled={disabled}
            onPress={() => {
              vibrate(12)
              onPressKey?.(key)
            }}
            style={styles.key}
          >
            <Text bold size24 center style={{ color: disabled ? appColors.text.gray : appColors.text.black }}>
              {key}
            </Text>
          </BaseTouch>
        ) : (
          <View key={`free-${index}`} style={styles.key} />
        ),
      )}
    </View>
  )
}

const side = appMetrics.screenWidth / 3 - 32

const styles = StyleSheet.create({
  grid: { width: side * 3.6, alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap' },
  key: { width: side * 1.2, height: side * 0.9, alignItems: 'center', justifyContent: 'center' },
})
