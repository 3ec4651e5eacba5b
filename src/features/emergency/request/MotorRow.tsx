import { StyleSheet, View } from 'react-native'
import type { MotorRecord } from '@/data/records/motor'
import { printVehicle } from '@/helpers/texts'
import { BaseTouch } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'

interface Props {
  motor?: MotorRecord
  onPress: () => void
}

/** Which motorcycle needs help. */
export const MotorRow = ({ motor, onPress }: Props) => (
  <View style={styles.field}>
    <Text medium size14 black>
      Pilih Jenis Motor
    </Text>
    <BaseTouch onPress={onPress} style={styles.box}>
      <SvgIcon name="motorMini" />
      <View style={styles.name}>
        <Text medium size14 black={!!motor} gray={!motor}>
          {motor?.type || 'Pilih Motor'}
        </Text>
        {motor?.vehicle_number ? <Text size12>{printVehicle(motor.vehicle_number)}</Text> : null}
      </View>
      <SvgIcon name="iconRightArrow" />
    </BaseTouch>
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  field: { gap: gutter.small },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: gutter.base,
    borderWidth: 1,
    borderColor: appColors.collection.softGray,
    borderRadius: rounded.large,
  },
  name: { flex: 1, gap: 2 },
})
