import { StyleSheet, View } from 'react-native'
import type { ComparedMotor } from '@/data/records/catalogue'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { BaseBox } from '@/ui/layout/BaseBox'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'
import { getMotorPrice } from '../rules/prices'
import { handleCompare, handleCompareDelete, type Slot } from './slots'

interface PictureBoxProps {
  slot: Slot
  index: number
  motor?: ComparedMotor | null
}

/** The picture of a compared motorcycle in the chosen colour, or a button to add one. */
export function PictureBox({ slot, index, motor }: PictureBoxProps) {
  if (!motor)
    return (
      <BaseBox index={index} style={styles.box}>
        <BaseTouch accessibilityLabel="Pilih motor" onPress={() => handleCompare(slot)} style={styles.inside}>
          <Img name="addPlus" resizeMode="contain" style={styles.plus} />
        </BaseTouch>
      </BaseBox>
    )
  const photo = motor.selectedColor?.photo_url
  return (
    <BaseBox index={index} style={styles.box}>
      <View style={styles.inside}>
        <Img name={photo || 'iconDefaultMotor'} isURL={Boolean(photo)} resizeMode="contain" style={styles.photo} />
      </View>
      <BaseTouch
        accessibilityLabel={`Hapus ${motor.type} dari perbandingan`}
        hitSlop={10}
        onPress={() => handleCompareDelete(slot)}
        style={styles.badge}
      >
        <Img name="iconCloseWhite" style={styles.cross} />
      </BaseTouch>
    </BaseBox>
  )
}

/** Names and prices of the compared motorcycles. */
export const NamesAndPrices = ({ motors }: { motors: (ComparedMotor | null | undefined)[] }) => (
  <View style={styles.names}>
    {motors.map((motor, index) => (
      <View key={index} style={[styles.name, index > 0 && styles.second]}>
        <Text semibold size14 black center numberOfLines={2}>
          {motor?.type || 'Pilih motor\nuntuk komparasi'}
        </Text>
        <Text semibold size12 main center>
          {(motor && getMotorPrice(motor).text) || '-'}
        </Text>
      </View>
    ))}
  </View>
)

const { gutter, rounded } = appMetrics
const { border, main, white } = appColors.collection
const BADGE = 28

const styles = StyleSheet.create({
  box: { borderRadius: rounded.large },
  inside: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 12 },
  plus: { width: 48, height: 48 },
  photo: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    top: -gutter.small,
    right: -gutter.small,
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderWidth: 2,
    borderColor: white,
    borderRadius: BADGE / 2,
    backgroundColor: main,
  },
  cross: { width: 12, height: 12 },
  names: { flexDirection: 'row' },
  name: { flex: 1, justifyContent: 'space-between', gap: 4, paddingHorizontal: gutter.small },
  second: { borderLeftWidth: 1, borderColor: border },
})
