import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { BaseTouch } from '@/ui/BaseTouch'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { appMetrics } from '@/ui/theme'

const shortcuts = [
  { label: 'Booking Servis', picture: 'emptyServices', route: 'Services' },
  { label: 'Katalog', picture: 'catalogMotor', route: 'CatalogV2Landing' },
  { label: 'Asuransi', picture: 'insurance', route: 'InsuranceLanding' },
  { label: 'Apparel', picture: 'catalogApparel', route: 'ApparelAccessories' },
]

/** What most people come for, one tap away. */
export const TileMenuSection = (_props: { tourKey?: string }) => (
  <View style={styles.row}>
    {shortcuts.map(({ label, picture, route }) => (
      <BaseTouch key={route} style={styles.tile} onPress={() => RootNavigation.navigate(route)}>
        <Img name={picture} style={styles.picture} resizeMode="contain" />
        <Text numberOfLines={2} style={styles.label}>
          {label}
        </Text>
      </BaseTouch>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: appMetrics.gutter.small },
  tile: { flex: 1, alignItems: 'center', gap: 6 },
  picture: { width: 52, height: 52 },
  label: { fontSize: 11, lineHeight: 15, textAlign: 'center', color: '#333' },
})
