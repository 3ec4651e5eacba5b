import { StyleSheet, View } from 'react-native'
import { sanitizer } from '@/helpers/sanitizer'
import { Textarea } from '@/ui/fields/Textarea'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

const LONGEST = 140

interface Props {
  label: string
  placeholder: string
  value: string
  onChange: (text: string) => void
}

/** What is wrong, in the person's own words. */
export const ReasonText = ({ label, placeholder, value, onChange }: Props) => (
  <View>
    <Textarea
      accessibilityLabel={label}
      placeholder={placeholder}
      maxLength={LONGEST}
      textAreaHeight={100}
      value={value}
      onChangeText={(text) => onChange(sanitizer.sanitizeTextArea(text))}
      containerStyle={styles.area}
    />
    <Text size12 style={styles.counter}>{`(${value.length}/${LONGEST})`}</Text>
  </View>
)

const styles = StyleSheet.create({
  area: { marginBottom: appMetrics.gutter.small },
  counter: { alignSelf: 'flex-end', color: appColors.collection.softblack },
})
