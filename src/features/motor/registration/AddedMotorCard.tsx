import { StyleSheet, View } from 'react-native'
import type { AddedMotor } from '@/data/records/motor'
import { isUrl, printVehicle } from '@/helpers/texts'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** The motorcycle that has just been registered. */
export const AddedMotorCard = ({ motor }: { motor?: AddedMotor }) => (
  <View style={styles.card}>
    <Text semibold size16 black center>
      {motor?.type || '-'}
    </Text>
    <View style={styles.picture}>
      <Img name="weird_triangle" resizeMode="contain" style={styles.background} />
      <Img isURL={isUrl(motor?.image)} name={motor?.image || 'motorSample'} resizeMode="contain" style={styles.motor} />
    </View>
    <Row label="Nomor Polisi" value={printVehicle(motor?.vehicle_number)} />
    <View style={styles.line} />
    <Row label="Nomor Mesin" value={motor?.engine_number} />
  </View>
)

const Row = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.row}>
    <Text size13>{label}</Text>
    <Text semibold size13 black>
      {value || '-'}
    </Text>
  </View>
)

const { gutter, isLow, rounded } = appMetrics
const PICTURE_HEIGHT = isLow ? 80 : 130
const { white, newSoftGray } = appColors.collection

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: white,
    ...appStyles.boxShadow,
  },
  picture: { height: PICTURE_HEIGHT, alignItems: 'center', justifyContent: 'center', marginVertical: gutter.small },
  background: { position: 'absolute', width: 220, height: PICTURE_HEIGHT },
  motor: { width: 240, height: PICTURE_HEIGHT * 0.8 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: gutter.base,
    paddingVertical: isLow ? gutter.small : 12,
  },
  line: { height: 1, backgroundColor: newSoftGray },
})
