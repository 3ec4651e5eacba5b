import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

interface Props {
  name?: string
  /** Whether the order has been placed. Then a single button replaces "YA" and "TIDAK". */
  confirm?: boolean
  handleYes?: () => void
  handleNO?: () => void
  handlePrees?: () => void
}

/** Asks the user to confirm the order of a product. No page shows it yet. */
export const ConfirmOrder = ({
  name = 'Nama Motor Kamu',
  confirm = false,
  handleYes,
  handleNO,
  handlePrees,
}: Props) => (
  <View style={styles.panel}>
    <Img name="iconMotorDetail" resizeMode="contain" style={styles.picture} />
    <Text bold size20 black center role="heading">{`Order ${name}`}</Text>
    <Text center>
      {`Kamu akan order ${name}.\n`}
      <Text gray>Apakah Kamu Yakin ?</Text>
    </Text>
    {confirm ? (
      <Button full text="SELESAI" onPress={handlePrees} />
    ) : (
      <View style={styles.buttons}>
        <Button dark text="TIDAK" onPress={handleNO} style={styles.button} />
        <Button text="YA" onPress={handleYes} style={styles.button} />
      </View>
    )}
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: gutter.base, padding: gutter.base },
  picture: { width: 160, height: 160 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: gutter.base },
  button: { width: 120 },
})
