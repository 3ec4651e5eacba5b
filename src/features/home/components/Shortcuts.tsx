import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { BaseTouch } from '@/ui/BaseTouch'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'

const shortcuts = [
  { label: 'Booking Servis', picture: 'emptyServices', route: 'Services' },
  { label: 'Katalog', picture: 'catalogMotor', route: 'CatalogV2Landing' },
  { label: 'Asuransi', picture: 'insurance', route: 'InsuranceLanding' },
  { label: 'Apparel', picture: 'catalogApparel', route: 'ApparelAccessories' },
]

export const SearchButton = () => (
  <BaseTouch style={styles.search} onPress={() => RootNavigation.navigate('SearchInApps')}>
    <SvgIcon name="iconSearch" />
    <Text style={styles.searchText}>Cari "servis gratis"</Text>
  </BaseTouch>
)

/** What most people come for, one tap away. */
export const Shortcuts = () => (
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
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    marginHorizontal: appMetrics.gutter.base,
    paddingHorizontal: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: appColors.collection.newSoftGray,
    backgroundColor: appColors.collection.white,
  },
  searchText: { fontSize: 14, color: appColors.collection.softblack },
  row: { flexDirection: 'row', paddingHorizontal: appMetrics.gutter.small },
  tile: { flex: 1, alignItems: 'center', gap: 6 },
  picture: { width: 52, height: 52 },
  label: { fontSize: 11, lineHeight: 15, textAlign: 'center', color: '#333' },
})
