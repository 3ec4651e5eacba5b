import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { AutoSizeText } from '@/ui/texts/AutoSizeText'
import { appFonts } from '@/ui/theme'

interface OutlinedTextProps {
  text?: string
  shadowLine?: number
  color?: ColorValue
  outlineColor?: string
  fontSize?: number
  /** 0: no limit. */
  numberOfLines?: number
  fontFamily?: string
  align?: TextStyle['textAlign']
  customStyle?: StyleProp<TextStyle>
}

/** A text outlined by the shadows of two copies that lie over each other. */
export function OutlinedText({
  text,
  shadowLine = 1,
  color = '#fff',
  outlineColor = '#000',
  fontSize = 14,
  numberOfLines = 0,
  fontFamily = appFonts.family.bold,
  align = 'center',
  customStyle,
}: OutlinedTextProps) {
  const renderCopy = (offset: number, isOverlay?: boolean) => (
    <AutoSizeText
      fontSize={fontSize}
      numberOfLines={numberOfLines}
      aria-hidden={isOverlay}
      style={[
        {
          color,
          fontFamily,
          textAlign: align,
          textShadowColor: outlineColor,
          textShadowRadius: shadowLine,
          textShadowOffset: { width: offset, height: offset },
          backgroundColor: 'transparent',
        },
        isOverlay && styles.overlay,
        customStyle,
      ]}
    >
      {text}
    </AutoSizeText>
  )
  return (
    <View style={styles.container}>
      <View>
        {renderCopy(1)}
        {renderCopy(shadowLine, true)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center' },
  overlay: { position: 'absolute', inset: 0 },
})
