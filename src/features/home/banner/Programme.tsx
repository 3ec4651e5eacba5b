import type { Ref } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { BannerDetail, BannerProduct } from '@/data/records/home'
import { readingScroller } from '@/device/scrolling/reading'
import { sizeToScreenRatio } from '@/helpers/screens'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { useImageAspectRatio } from '@/ui/pictures/useImageAspectRatio'
import { appColors, appMetrics } from '@/ui/theme'
import { List, Until } from './List'

const { gutter, screenWidth } = appMetrics
/** Banners are drawn for 1280 by 720. */
const BOX = sizeToScreenRatio(1280, 720, screenWidth)
/** The pill and the button at the foot stand over the content. */
const FOOT = 160

interface ProgrammeProps {
  banner: BannerDetail
  /** Picture, title and last day: what is shared. */
  pictureRef: Ref<View>
  onPressProduct: (product: BannerProduct) => void
}

/** The banner's picture, and its products or else its text. */
export function Programme({ banner, pictureRef, onPressProduct }: ProgrammeProps) {
  const { title, image, description, exp_date, products } = banner
  const { loading, aspectRatio, error } = useImageAspectRatio({ uri: image, enabled: true })
  const height = loading || error ? BOX.height : BOX.width / aspectRatio
  return (
    <ScrollView {...readingScroller} contentContainerStyle={styles.page}>
      <View ref={pictureRef} collapsable={false} style={styles.picture}>
        <Img isURL name={image} resizeMode="contain" style={{ width: BOX.width, height }} />
        <Text bold size18 black role="heading" aria-level={2} style={styles.inset}>
          {title}
        </Text>
        {exp_date && !products?.length ? (
          <View style={styles.inset}>
            <Until date={exp_date} />
          </View>
        ) : null}
      </View>
      <View style={styles.inset}>
        {products?.length ? (
          <List items={products} expDate={exp_date} onPressItem={onPressProduct} />
        ) : (
          <HtmlRender html={description} />
        )}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: gutter.base, paddingBottom: FOOT },
  picture: { gap: gutter.small, backgroundColor: appColors.collection.white },
  inset: { paddingHorizontal: gutter.base },
})
