import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Img } from '@/ui/Img'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { appMetrics } from '@/ui/theme'

export interface CardEmptyProps {
  /** A name of the picture list. */
  imageName?: string
  /** The picture at its own size; otherwise half as wide as the window. */
  actualSize?: boolean
  title?: string
  titleStyle?: StyleProp<TextStyle>
  text?: string
  textStyle?: StyleProp<TextStyle>
  hasButton?: boolean
  fullButton?: boolean
  buttonText?: string
  onButtonPress?: () => unknown
  style?: StyleProp<ViewStyle>
}

/** Stands where a page or a list has nothing to show. */
export function CardEmpty({
  imageName,
  actualSize = false,
  title,
  titleStyle,
  text,
  textStyle,
  hasButton = false,
  fullButton = false,
  buttonText,
  onButtonPress,
  style,
}: CardEmptyProps) {
  return (
    <View style={[styles.frame, style]} testID="cardEmpty_id_d5n8w2qk">
      {imageName ? <Img name={imageName} resizeMode="contain" style={!actualSize && styles.picture} /> : null}
      {title ? (
        <Text bold size20 center black role="heading" style={[styles.title, titleStyle]}>
          {title}
        </Text>
      ) : null}
      {text ? (
        <Text gray semibold size16 center style={[title ? styles.below : null, textStyle]}>
          {text}
        </Text>
      ) : null}
      {hasButton ? (
        <Button
          full={fullButton}
          text={buttonText}
          onPress={onButtonPress}
          style={[styles.button, !fullButton && CENTRED]}
        />
      ) : null}
    </View>
  )
}

const { gutter, screenHeight, windowWidth } = appMetrics
const CENTRED: ViewStyle = { alignSelf: 'center' }

const styles = StyleSheet.create({
  frame: { minHeight: screenHeight / 2, alignItems: 'center', justifyContent: 'center', padding: gutter.base },
  picture: { width: windowWidth / 2, height: windowWidth / 2 },
  title: { lineHeight: 32 },
  below: { marginTop: gutter.extraSmall },
  button: { marginTop: gutter.large },
})
