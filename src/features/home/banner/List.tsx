import { StyleSheet, View } from 'react-native'
import type { BannerProduct } from '@/data/records/home'
import { formatEventDate } from '@/helpers/dates'
import { Text } from '@/ui/kit/Text'
import { ProductTile } from '@/ui/products/ProductTile'
import { appColors, appMetrics } from '@/ui/theme'
import { isExpired, pricesOf } from './rules'

interface ListProps {
  items?: BannerProduct[] | null
  /** The programme's last day. */
  expDate?: string
  onPressItem: (item: BannerProduct) => void
}

export const Until = ({ date }: { date: string }) => (
  <View style={styles.until}>
    <Text size12>Berlaku Hingga</Text>
    <Text semibold size12 black>
      {formatEventDate(date, 'DD MMM YYYY')}
    </Text>
  </View>
)

/** What a programme promotes, and until when. */
export const List = ({ items, expDate, onPressItem }: ListProps) => (
  <View>
    {expDate ? <Until date={expDate} /> : null}
    <View style={styles.grid}>
      {(items ?? []).map((item) => (
        <ProductTile
          key={item.id}
          title={item.name}
          image={item.image || 'emptyCatalog'}
          {...pricesOf(item)}
          expired={isExpired(item, expDate)}
          expiredText="Promo Habis"
          onPress={() => onPressItem(item)}
          style={styles.tile}
        />
      ))}
    </View>
  </View>
)

const { gutter, screenWidth } = appMetrics

const styles = StyleSheet.create({
  until: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.newSoftGray,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: gutter.base, paddingTop: gutter.base },
  tile: { width: (screenWidth - 3 * gutter.base) / 2 },
})
