import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

export interface PictureSize {
  width: number
  height: number
}

/** A picture of any shape, whole, on a blurred one of itself. */
export function BannerPicture({ image, size }: { image?: string; size?: PictureSize }) {
  const [broken, setBroken] = useState<string>()
  const picture = image && image !== broken ? { isURL: true, name: image } : { name: 'defaultBanner' }
  return (
    <View style={[styles.banner, size]}>
      <Img {...picture} alt="" resizeMode="cover" blurRadius={8} style={styles.fill} />
      <Img {...picture} alt="" resizeMode="contain" onError={() => setBroken(image)} style={styles.fill} />
    </View>
  )
}

const { rounded } = appMetrics

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    height: 120,
    maxWidth: '100%',
    borderTopLeftRadius: rounded.large,
    borderTopRightRadius: rounded.large,
    backgroundColor: appColors.collection.verySoftGray,
    overflow: 'hidden',
  },
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
})
