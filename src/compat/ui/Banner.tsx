import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BannerRecord } from '@/ui/carousels/BannerCarousel'
import { PagedRow } from '@/ui/carousels/PagedRow'
import { Picture } from '@/ui/pictures/Picture'
import { appColors, appMetrics } from '@/ui/theme'

const PICTURE_WIDTH = 0.88 * appMetrics.windowWidth
const PAGE_WIDTH = PICTURE_WIDTH + appMetrics.gutter.base

/** Banners on a red band, with a dot for each. */
export function Banner({ data = [] }: { data?: readonly BannerRecord[]; sampleProps?: boolean }) {
  const [current, setCurrent] = useState(0)
  return (
    <View>
      <View style={styles.band} />
      <PagedRow
        data={data}
        pageWidth={PAGE_WIDTH}
        keyOf={(banner, index) => String(banner.id ?? index)}
        inset={appMetrics.gutter.base}
        contentStyle={styles.content}
        onIndexChange={setCurrent}
        renderPage={(banner) => (
          <View style={styles.page}>
            <Picture source={{ uri: banner.image }} style={styles.picture} />
          </View>
        )}
      />
      <View style={styles.dots}>
        {data.map((banner, index) =>
          banner.id ? <View key={banner.id} style={[styles.dot, index === current && styles.active]} /> : null,
        )}
      </View>
    </View>
  )
}

const { main, softGray } = appColors.collection

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: -25,
    right: -25,
    height: 126,
    borderBottomLeftRadius: 60,
    borderBottomRightRadius: 60,
    backgroundColor: main,
  },
  content: { paddingRight: appMetrics.gutter.small },
  page: { width: PAGE_WIDTH },
  picture: { width: PICTURE_WIDTH, height: 159, borderRadius: 10 },
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 36 },
  dot: { width: 10, height: 10, margin: 4, borderRadius: 5, backgroundColor: softGray },
  active: { backgroundColor: main },
})
