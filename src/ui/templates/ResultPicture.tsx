import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { isUrl } from '@/helpers/texts'
import { Img } from '@/ui/Img'
import { SvgIcon } from '@/ui/SvgIcon'

const USUAL = 180
const LARGEST = 200

/**
 * Pages often ask for a picture as wide as the screen and pull its edges in by negative margins. Our drawings fill
 * their box, so only the part that is to be seen counts, and the picture leaves room for what the page has to say.
 */
export function pictureSize(style: StyleProp<ImageStyle>) {
  const { width, height, ...rest } = StyleSheet.flatten(style) ?? {}
  const cut = (...margins: unknown[]) => {
    const margin = margins.find((value) => typeof value === 'number')
    return typeof margin === 'number' && margin < 0 ? margin : 0
  }
  const { margin, marginVertical, marginTop, marginBottom } = rest
  const across = typeof width === 'number' ? width : USUAL
  const down = typeof height === 'number' ? height : across
  const seen = down + cut(marginTop, marginVertical, margin) + cut(marginBottom, marginVertical, margin)
  const scale = Math.min(seen / down, LARGEST / across, LARGEST / down)
  return { width: Math.round(across * scale), height: Math.round(down * scale) }
}

interface Props {
  name?: string | null
  type?: 'images' | 'svg'
  style?: StyleProp<ImageStyle>
}

/** The picture over a result: one of the app's own by name, or one at an address. */
export function ResultPicture({ name, type = 'images', style }: Props) {
  if (!name) return null
  return (
    <View style={styles.wrapper}>
      {type === 'svg' ? (
        <SvgIcon name={name} />
      ) : (
        <Img name={name} isURL={isUrl(name)} resizeMode="contain" style={pictureSize(style)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  wrapper: { marginBottom: 24 },
})
