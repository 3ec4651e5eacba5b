import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Img } from '@/ui/Img'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appMetrics } from '@/ui/theme'

export interface EmptyListProps {
  iconName?: string
  /** "png": a name of the picture list; else of the icon map. */
  iconType?: string
  headerTextEmpty?: string
  headerTextStyle?: StyleProp<TextStyle>
  textEmpty?: string
  textStyle?: StyleProp<TextStyle>
  button?: boolean
  buttonText?: string
  handleButton?: () => unknown
}

/** Stands in the place of a list without rows. */
export function EmptyList({
  iconName,
  iconType = 'svg',
  headerTextEmpty,
  headerTextStyle,
  textEmpty,
  textStyle,
  button = false,
  buttonText,
  handleButton,
}: EmptyListProps) {
  return (
    <View style={styles.frame} testID="emptyList_id_t7c3m9xa">
      <View style={styles.picture}>
        {iconType === 'png' ? <Img name={iconName} style={styles.image} /> : <SvgIcon name={iconName} />}
      </View>
      {headerTextEmpty ? (
        <Text bold size20 black center role="heading" style={headerTextStyle}>
          {headerTextEmpty}
        </Text>
      ) : null}
      {textEmpty ? (
        <Text center size14 softBlack marginTop style={textStyle}>
          {textEmpty}
        </Text>
      ) : null}
      {button ? (
        <Button full text={buttonText || 'Lihat Katalog Lainnya'} onPress={handleButton} style={styles.button} />
      ) : null}
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  frame: {
    flexGrow: 0.75,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: gutter.base,
    paddingBottom: gutter.base,
  },
  picture: { padding: 20, alignItems: 'center', transform: [{ scale: 1.4 }] },
  image: { width: 128, height: 128 },
  button: { margin: gutter.extraLarge },
})
