import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/testIds'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Input, type InputRef } from '@/ui/kit/Input'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface SearchBarProps {
  value: string
  onChangeText: (text: string) => void
  placeholder: string
}

export function SearchBar({ value, onChangeText, placeholder }: SearchBarProps) {
  const field = useRef<InputRef>(null)
  const clear = () => {
    onChangeText('')
    field.current?.focus()
  }
  return (
    <View style={styles.box}>
      <Input
        ref={field}
        testID={automationTesting.TEST_ID.CATALOG.SEARCH_INPUT}
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        maxLength={30}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="search"
        submitBehavior="blurAndSubmit"
        style={styles.field}
      />
      {value ? (
        <BaseTouch accessibilityLabel="Hapus pencarian" hitSlop={12} onPress={clear}>
          <SvgIcon name="iconExit" size={16} color={softblack} />
        </BaseTouch>
      ) : null}
      <SvgIcon name="iconSearchBig" size={20} />
    </View>
  )
}

const { gutter } = appMetrics
const { softblack } = appColors.collection

const styles = StyleSheet.create({
  box: {
    ...appStyles.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 50,
    marginHorizontal: gutter.base,
    marginVertical: gutter.small,
    paddingHorizontal: gutter.base,
  },
  field: { flex: 1, height: 48 },
})
