import { StyleSheet, View } from 'react-native'
import type { CatalogH3Product } from '@/data/records/shop'
import { TypeCatalog } from '@/helpers/enums'
import { formatPrice } from '@/helpers/numbers'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { shownPrice } from '../rules/prices'

interface ArticleSummaryProps {
  article: CatalogH3Product
  category: string
  isInWishlist: boolean
  onPressHeart: () => void
}

/** Name, wishlist button and current price of an article. */
export function ArticleSummary({ article, category, isInWishlist, onPressHeart }: ArticleSummaryProps) {
  const { price, originalPrice, discount } = shownPrice(article)
  return (
    <View style={styles.summary}>
      <View style={styles.heading}>
        <Text bold size18 black role="heading" style={appStyles.flex1}>
          {article.name}
        </Text>
        <BaseTouch
          accessibilityLabel={isInWishlist ? 'Hapus dari Wishlist' : 'Tambah ke Wishlist'}
          onPress={onPressHeart}
          style={styles.heart}
        >
          <SvgIcon name={isInWishlist ? 'iconHeartRedFilled' : 'iconHeartOutline'} />
        </BaseTouch>
      </View>
      {category === TypeCatalog.SPAREPART && article.part_number ? <Text size13>{article.part_number}</Text> : null}
      <View style={styles.prices}>
        <Text bold size20 main>{`${formatPrice(price)} *`}</Text>
        {originalPrice === undefined ? null : (
          <>
            <Text bold size12 style={styles.discount}>{`${discount ?? 0}%`}</Text>
            <Text size13 style={styles.originalPrice}>
              {formatPrice(originalPrice)}
            </Text>
          </>
        )}
      </View>
    </View>
  )
}

const { gutter, rounded } = appMetrics
const { green_v3, softGreen, white } = appColors.collection

const styles = StyleSheet.create({
  summary: { gap: gutter.extraSmall, padding: gutter.base, paddingTop: gutter.small, backgroundColor: white },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: gutter.small },
  heart: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, marginTop: -8, marginRight: -10 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: gutter.small },
  discount: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: rounded.small,
    overflow: 'hidden',
    color: green_v3,
    backgroundColor: softGreen,
  },
  originalPrice: { textDecorationLine: 'line-through' },
})
