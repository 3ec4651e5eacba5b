import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Button } from '@/ui/buttons/Button'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { cardStyles, MotorPicture, NextServiceLine, PlateAndType, TypeName } from './parts'
import type { MotorCardProps, MyMotorCardProps } from './types'

/** A motorcycle to open or to choose. */
export function CardMyMotor({
  onPress,
  onButtonPress,
  rightIcon,
  isNotEligibleInsurancePurchase: isNotEligible,
  style,
  ...motor
}: MyMotorCardProps) {
  return (
    <View style={[cardStyles.card, isNotEligible && styles.faded, style]}>
      <BaseTouch onPress={onPress} disabled={isNotEligible} style={cardStyles.inner}>
        <TypeName type={motor.type} isPrepopulated={motor.isPrepopulated}>
          {rightIcon ? <SvgIcon name="rightArrow" /> : null}
        </TypeName>
        <View style={cardStyles.row}>
          <MotorPicture image={motor.image} style={styles.picture} />
          <View style={cardStyles.facts}>
            <PlateAndType type={motor.type} vehicle_number={motor.vehicle_number} />
            {motor.next_service ? <NextServiceLine date={motor.next_service} /> : null}
            {motor.insurance_status}
          </View>
        </View>
        {isNotEligible ? (
          <View style={styles.note}>
            <SvgIcon name="iconInformation" size={16} />
            <Text size12 style={cardStyles.fill}>
              Motor ini belum memenuhi syarat untuk pembelian asuransi
            </Text>
          </View>
        ) : null}
      </BaseTouch>
      {onButtonPress ? (
        <Button
          small
          bordered
          text="Booking Servis"
          disabled={isNotEligible}
          onPress={onButtonPress}
          style={styles.button}
        />
      ) : null}
    </View>
  )
}

export const CardMotorHistory = ({ onPress, type, isPrepopulated, vehicle_number, image, style }: MotorCardProps) => (
  <BaseTouch onPress={onPress} style={[cardStyles.card, cardStyles.inner, style]}>
    <TypeName type={type} isPrepopulated={isPrepopulated}>
      <SvgIcon name="rightArrow" />
    </TypeName>
    <View style={cardStyles.row}>
      <MotorPicture image={image} />
      <View style={cardStyles.facts}>
        <PlateAndType type={type} vehicle_number={vehicle_number} />
      </View>
    </View>
  </BaseTouch>
)

const styles = StyleSheet.create({
  faded: { opacity: 0.6 },
  picture: { width: 100, height: 76 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { alignSelf: 'flex-end', marginRight: 16, marginBottom: 16 },
})
