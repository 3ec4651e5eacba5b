import { StyleSheet } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'
import { cardStyles } from './parts'
import type { MotorCardProps } from './types'

export const CardAddMotor = ({ onPress, style }: Pick<MotorCardProps, 'onPress' | 'style'>) => (
  <BaseTouch onPress={onPress} style={[cardStyles.card, styles.card, style]}>
    <Img name="plus" resizeMode="contain" style={styles.plus} />
    <Text center size14 black>
      Voucher dan keuntungan menanti! Daftarkan motormu untuk servis
    </Text>
  </BaseTouch>
)

const styles = StyleSheet.create({
  card: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: appMetrics.gutter.base,
    paddingHorizontal: appMetrics.gutter.large,
  },
  plus: { width: 40, height: 40 },
})
