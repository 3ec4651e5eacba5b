import { StyleSheet } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { BaseTouch } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'

export const SearchBarButtonSection = () => (
  <BaseTouch style={styles.search} onPress={() => RootNavigation.navigate('SearchInApps')}>
    <SvgIcon name="iconSearch" />
    <Text style={styles.searchText}>Cari "servis gratis"</Text>
  </BaseTouch>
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
})
