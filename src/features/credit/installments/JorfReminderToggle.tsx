import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/testIds'
import { ToggleSwitch } from '@/ui/fields/ToggleSwitch'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'
import { useReminder } from './useJorfPayment'

export function JorfReminderToggle({ bgType = 'white' }: { bgType?: 'white' | 'gray' }) {
  const { isReminder, onChangeToggle } = useReminder()
  return (
    <View
      testID={automationTesting.TEST_ID.JORF_INSTALLMENT.REMINDER_TOGGLE}
      style={[styles.row, bgType === 'gray' && styles.gray]}
    >
      <View style={styles.text}>
        <Text bold size14 black>
          Aktifkan Pengingat Pembayaran
        </Text>
        <Text size12>Ingatkan untuk H-7 dan hari H jatuh tempo</Text>
      </View>
      <ToggleSwitch
        isActive={isReminder}
        onPress={onChangeToggle}
        sizeMultiplier={1.25}
        accessibilityLabel="Aktifkan Pengingat Pembayaran"
      />
    </View>
  )
}

const { gutter, rounded } = appMetrics
const { verySoftGray, white } = appColors.collection

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.base,
    backgroundColor: white,
  },
  gray: { backgroundColor: verySoftGray },
  text: { flex: 1, gap: 2 },
})
