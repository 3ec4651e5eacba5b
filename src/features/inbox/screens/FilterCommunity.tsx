import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import type { CommunityFilterOption } from '@/data/records/inbox'
import { Button } from '@/ui/buttons/Button'
import { InputTouch } from '@/ui/fields/InputTouch'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appMetrics, appStyles } from '@/ui/theme'
import { isFiltered, NO_FILTER } from '../communities'
import type { FilterCommunityParams } from '../params'

/** Narrows the communities down. Nothing of it counts before "Terapkan". */
export function FilterCommunity({ navigation, route }: ScreenProps<FilterCommunityParams>) {
  const { cityList = [], motorList = [], defaultFilterData = NO_FILTER, onApply } = route.params ?? {}
  const [selection, setSelection] = useState(route.params?.filterData ?? defaultFilterData)

  const choose = (
    titleHeader: string,
    items: CommunityFilterOption[],
    selectedItem: CommunityFilterOption['id'],
    handleSelect: (option: CommunityFilterOption) => void,
  ) =>
    navigation.navigate('SelectList', {
      hideSearch: false,
      items,
      titleHeader,
      selectedkey: 'id',
      selectedItem,
      handleSelect,
    })
  const apply = () => {
    onApply?.(selection)
    navigation.goBack()
  }
  const { selectedCity, selectedMotor } = selection

  return (
    <BaseTemplate
      scrolling
      headerOptions={{ title: 'Filter', back: true }}
      footer={
        <View style={styles.footer}>
          {isFiltered(selection) ? (
            <Button bordered text="Hapus" onPress={() => setSelection(defaultFilterData)} style={appStyles.flex1} />
          ) : null}
          <Button text="Terapkan" onPress={apply} style={appStyles.flex1} />
        </View>
      }
    >
      <View style={appStyles.margin}>
        <InputTouch
          label="Pilih Kota"
          value={selectedCity.name}
          iconName="iconBottomArrow"
          onPress={() =>
            choose('Pilih Kota', cityList, selectedCity.id, (city) =>
              setSelection((old) => ({ ...old, selectedCity: city })),
            )
          }
        />
        <InputTouch
          label="Pilih Tipe Motor"
          value={selectedMotor.name}
          iconName="iconBottomArrow"
          onPress={() =>
            choose('Pilih Tipe Motor', motorList, selectedMotor.id, (motor) =>
              setSelection((old) => ({ ...old, selectedMotor: motor })),
            )
          }
        />
      </View>
    </BaseTemplate>
  )
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: appMetrics.gutter.small, padding: appMetrics.gutter.base },
})
