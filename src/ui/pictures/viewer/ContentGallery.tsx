import { StyleSheet, View } from 'react-native'
import type { GalleryItem } from '@/data/store/global'
import { PagedRow } from '@/ui/carousels/PagedRow'
import { SourceImg } from '@/ui/pictures/SourceImg'
import { appColors, appMetrics } from '@/ui/theme'

const { windowWidth, windowHeight, gutter, rounded } = appMetrics
const percentOfWidth = (percent: number) => Math.round((windowWidth * percent) / 100)

const CARD_WIDTH = percentOfWidth(82) + 2 * percentOfWidth(2)
const PAGE_WIDTH = CARD_WIDTH + gutter.small
const SIDE_SPACE = (windowWidth - CARD_WIDTH) / 2

export function ContentGallery({ content = [], currentIndex = 0 }: { content?: GalleryItem[]; currentIndex?: number }) {
  if (!content?.length) return null
  return (
    <PagedRow
      data={content}
      pageWidth={PAGE_WIDTH}
      keyOf={({ id }) => String(id)}
      initialIndex={Math.min(Math.max(currentIndex, 0), content.length - 1)}
      inset={SIDE_SPACE}
      style={styles.row}
      contentStyle={{ paddingRight: SIDE_SPACE - gutter.small }}
      renderPage={({ image }) => (
        <View style={styles.page}>
          <View style={styles.card}>
            <SourceImg
              uri={image}
              name="emptyMotor"
              withDefaultImage
              defaultImage="emptyMotor"
              resizeMode="cover"
              style={styles.picture}
            />
          </View>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, width: windowWidth },
  page: { width: PAGE_WIDTH },
  card: {
    width: CARD_WIDTH,
    height: 0.36 * windowHeight,
    overflow: 'hidden',
    borderRadius: rounded.base,
    backgroundColor: appColors.collection.white,
  },
  picture: { width: '100%', height: '100%' },
})
