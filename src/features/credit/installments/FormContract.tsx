import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/automation'
import { Input } from '@/ui/Input'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { Notice } from '../components/Notice'
import { JorfReminderToggle } from './JorfReminderToggle'

interface Props {
  contractNo: string
  onChangeContact: (text: string) => void
  errorMessage?: string
}

/** The contract that is to be paid. */
export const FormContract = ({ contractNo, onChangeContact, errorMessage }: Props) => (
  <View style={styles.card}>
    <Input
      label="Nomor Kontrak"
      placeholder="Masukkan nomor Kontrak"
      value={contractNo}
      maxLength={16}
      keyboardType="number-pad"
      onChangeText={onChangeContact}
      error={errorMessage}
      testID={automationTesting.TEST_ID.JORF_INSTALLMENT.CONTRACT_INPUT}
    />
    <Notice text="Layanan ini hanya tersedia untuk pembayaran tagihan" strong="pelanggan Jorf Group" />
    <JorfReminderToggle bgType="gray" />
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadowSoft,
    gap: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
})
