import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/automation'
import { useMotorCatalog } from '@/data/purchase/motorCatalog'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Input, type InputField } from '@/ui/kit/Input'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface PlaceAndSearchProps {
  searchText: string
  onSearch: (text: string) => void
  /** Without it the place stays as it is. */
  onPressPlace?: () => void
}

/** Where the prices are for, and the search that takes its place when it is asked for. */
export function PlaceAndSearch({ searchText, onSearch, onPressPlace }: PlaceAndSearchProps) {
  const { citySelected, provinceSelected } = useMotorCatalog()
  const [switchSearchActive, setSearching] = useState(searchText !== '')
  const field = useRef<InputField>(null)
  useEffect(() => {
    if (switchSearchActive) field.current?.focus()
  }, [switchSearchActive])

  if (switchSearchActive)
    return (
      <View style={styles.row}>
        <View style={[styles.box, styles.wide]}>
          <SvgIcon name="iconSearchBig" size={20} />
          <Input
            ref={field}
            testID={automationTesting.TEST_ID.CATALOG.SEARCH_INPUT}
            value={searchText}
            onChangeText={onSearch}
            onBlur={() => setSearching(searchText !== '')}
            placeholder="Pilih motor impian kamu"
            maxLength={30}
            autoCorrect={false}
            autoComplete="off"
            autoCapitalize="none"
            returnKeyType="search"
            submitBehavior="blurAndSubmit"
            style={styles.field}
          />
          {searchText ? (
            <BaseTouch accessibilityLabel="Hapus pencarian" hitSlop={12} onPress={() => onSearch('')}>
              <SvgIcon name="iconExit" size={16} color={softblack} />
            </BaseTouch>
          ) : null}
        </View>
      </View>
    )
  return (
    <View style={styles.row}>
      <BaseTouch
        accessibilityLabel="Ubah lokasi harga"
        disabled={!onPressPlace}
        onPress={onPressPlace}
        style={[styles.box, styles.wide]}
      >
        <SvgIcon name="iconLocationActive" size={20} />
        <Text size12 black numberOfLines={2} style={appStyles.flex1}>
          {[citySelected?.name, provinceSelected?.name].filter(Boolean).join(',\n') || 'Pilih lokasi kamu'}
        </Text>
      </BaseTouch>
      <BaseTouch accessibilityLabel="Cari motor" onPress={() => setSearching(true)} style={[styles.box, styles.square]}>
        <SvgIcon name="iconSearchBig" size={22} />
      </BaseTouch>
    </View>
  )
}

const { gutter, rounded } = appMetrics
const { softblack, white } = appColors.collection

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: gutter.small, paddingHorizontal: gutter.base, paddingTop: gutter.small },
  box: {
    ...appStyles.boxShadowSoft,
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.small,
    height: 50,
    paddingHorizontal: 12,
    borderRadius: rounded.large,
    backgroundColor: white,
  },
  wide: { flex: 1 },
  square: { width: 50, justifyContent: 'center' },
  field: { flex: 1, height: 48 },
})
