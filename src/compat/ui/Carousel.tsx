import type { ReactElement } from 'react'
import { type StyleProp, TouchableHighlight, type ViewStyle } from 'react-native'
import { PagedRow } from '@/ui/carousels/PagedRow'
import { DEFAULT_SCROLL_BANNER_WIDTH } from '@/ui/carousels/widths'
import { appColors } from '@/ui/theme'

interface CarouselProps<Item> {
  data?: readonly Item[]
  scrollCardWidth?: number
  onPressCard?: (item: Item) => void
  renderItem: (item: Item, index: number) => ReactElement
  containerStyle?: StyleProp<ViewStyle>
}

/** A row of cards, each drawn by `renderItem`. */
export function Carousel<Item>({
  data = [],
  scrollCardWidth = DEFAULT_SCROLL_BANNER_WIDTH,
  onPressCard,
  renderItem,
  containerStyle,
}: CarouselProps<Item>) {
  const idOf = (item: Item, index: number) => (item as { id?: number | string }).id ?? index
  return (
    <PagedRow
      testID="renderCarousel_flatList"
      data={data}
      pageWidth={scrollCardWidth}
      keyOf={(item, index) => `carouselItem_${idOf(item, index)}`}
      contentStyle={containerStyle}
      renderPage={(item, index) => (
        <TouchableHighlight
          testID={`renderCarousel_bannerItem_${idOf(item, index)}`}
          activeOpacity={0.8}
          underlayColor={appColors.collection.newSoftGray}
          onPress={() => onPressCard?.(item)}
          style={{ width: scrollCardWidth }}
        >
          {renderItem(item, index)}
        </TouchableHighlight>
      )}
    />
  )
}
