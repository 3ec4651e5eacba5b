import type { ReactNode } from 'react'
import {
  Image,
  ImageBackground,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { imageList } from '@/ui/pictures'

export type ImgProps = Omit<ImageProps, 'source' | 'src'> & {
  /** A name of the picture list, or the picture's address when `isURL` is set. */
  name?: string
  isURL?: boolean
  uri?: string
  /** Draw the picture behind `children`. */
  background?: boolean
  imageStyle?: StyleProp<ImageStyle>
  children?: ReactNode
}

export function Img({ name, isURL = false, uri, background = false, imageStyle, children, ...rest }: ImgProps) {
  const listed = name ? imageList[name] : undefined
  if (background) {
    const source = uri ? { uri } : isURL && name ? { uri: name } : listed
    if (!uri && !name) return <Box {...rest}>{children}</Box>
    return (
      <ImageBackground {...rest} source={source} imageStyle={imageStyle}>
        {children}
      </ImageBackground>
    )
  }
  let source: ImageSourcePropType | undefined = listed
  if (isURL) source = { uri: name }
  else if (uri) source = { uri }
  else if (!name) return <Box {...rest}>{children}</Box>
  return <Image {...rest} source={source} />
}

function Box({ style, testID, accessibilityLabel, children }: ImgProps) {
  return (
    <View style={style as StyleProp<ViewStyle>} testID={testID} accessibilityLabel={accessibilityLabel}>
      {children}
    </View>
  )
}
