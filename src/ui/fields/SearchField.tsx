import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Input } from '@/ui/fields/Input'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

interface SearchFieldProps {
  value?: string
  placeHolder?: string
  onChange?: (text: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** A search box that reports every change at once. */
export function SearchField({ value, placeHolder, onChange, containerStyle }: SearchFieldProps) {
  return (
    <View testID="index_id_6tvyymc6" style={[styles.area, containerStyle]}>
      <View>
        {/* Drawn below the field, so that a tap on it reaches the field. */}
        <Img name="searchBig" style={styles.icon} />
        <Input
          value={value}
          placeholder={placeHolder}
          onChangeText={onChange}
          disableUnderline
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          enablesReturnKeyAutomatically
          textInputStyle={styles.box}
        />
      </View>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  area: { paddingHorizontal: gutter.large },
  box: {
    height: 56,
    paddingVertical: gutter.base,
    paddingRight: gutter.base,
    paddingLeft: gutter.extraLarge,
    borderWidth: 1,
    borderColor: appColors.collection.softGray,
    borderRadius: appMetrics.rounded.large,
  },
  icon: {
    position: 'absolute',
    top: 32,
    left: gutter.base,
    width: 24,
    height: 24,
  },
})
