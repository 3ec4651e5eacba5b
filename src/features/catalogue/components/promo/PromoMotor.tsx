import type { StyleProp, ViewStyle } from 'react-native'
import type { CatalogPromoItem } from '@/data/records/catalogue'
import { normalizeToNumber } from '@/helpers/numbers'
import { createItemDescription } from '../../bundles'
import { CardItem } from './CardItem'

interface Props {
  item: CatalogPromoItem
  onPress?: (item: CatalogPromoItem) => void
  style?: StyleProp<ViewStyle>
}

/** One motorcycle of a promo programme. */
export const PromoMotor = ({ item, onPress, style }: Props) => (
  <CardItem
    title={item.name}
    description={createItemDescription(item)}
    image={item.image}
    price={item.price}
    tag={item.tag}
    testRide={normalizeToNumber(item.is_riding_test) !== 0}
    miniImages={item.bundle_items?.map(({ images }) => images?.[0]?.trim() ?? '')}
    onPress={() => onPress?.(item)}
    containerStyle={style}
  />
)
