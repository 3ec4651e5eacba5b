import { type ImageStyle, type StyleProp, View } from 'react-native'
import { isUrl } from '@/helpers/texts'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { names } from '@/ui/pictures/generated/names'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

const { isLow } = appMetrics
const SIZE = isLow ? 120 : 168
/** On a low phone it leaves the room to what can be read or done below. */
const SIZE_ABOVE_MORE = isLow ? 72 : SIZE
const among = (list: string) => new Set(list.split(' '))
const illustrations = among(names['160x160@3x'])
/** Drawn with room around them: the illustration takes this share of the square. */
const roomy = among(names['320x320@2x'])
const SHARE = 0.62

/**
 * Every illustration stands in the same size on every result, whatever width and margins a page gives for it:
 * those were measured for pictures with other edges.
 */
export function illustrationStyle(name: string, size = SIZE): ImageStyle | undefined {
  if (illustrations.has(name)) return { width: size, height: size }
  if (!roomy.has(name)) return undefined
  const square = Math.round(size / SHARE)
  return { width: square, height: square, margin: (size - square) / 2 }
}

interface Props {
  name?: string | null
  type?: 'images' | 'svg'
  style?: StyleProp<ImageStyle>
  /** More than words follows. */
  aboveMore?: boolean
}

/** The picture over a result: one of the app's own by name, or one at an address. */
export function ResultPicture({ name, type = 'images', style, aboveMore }: Props) {
  if (!name) return null
  const size = aboveMore ? SIZE_ABOVE_MORE : SIZE
  return (
    <View style={{ marginBottom: size / 7 }}>
      {type === 'svg' ? (
        <SvgIcon name={name} />
      ) : (
        <Img
          name={name}
          isURL={isUrl(name)}
          resizeMode="contain"
          style={illustrationStyle(name, size) ?? [{ width: 180, height: 180 }, style]}
        />
      )}
    </View>
  )
}
