import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'
import { useElectricCategoriesQuery } from '../api'
import { SearchBox } from '../components/SearchBox'
import { CategoryList, MultiSelectCategoryList, TabList } from './chips'
import { categoriesOf, type FinderTab, isElectric, TABS } from './tabs'
import type { Places } from './usePlaces'

interface FindHeaderProps {
  places: Places
  isListView: boolean
  onOpenList: () => void
  onCloseList: () => void
  onChooseTab: (tab: FinderTab, index: number) => void
}

/** Search box, kinds of places and their categories, over the map and over the list. */
export function FindHeader({ places, isListView, onOpenList, onCloseList, onChooseTab }: FindHeaderProps) {
  const { top } = useInsets()
  const { tabData, field } = places
  const electric = useElectricCategoriesQuery(isElectric(tabData))
  return (
    <View style={[styles.header, { paddingTop: top + gutter.base }]}>
      <SearchBox
        ref={field}
        value={places.textInput}
        placeholder={`Cari Lokasi ${tabData.text}`}
        onChangeText={places.handleChangeText}
        onFocus={onOpenList}
        onBack={isListView ? onCloseList : undefined}
        left={
          <BaseTouch
            accessibilityLabel="Tampilkan daftar"
            onPress={() => {
              field.current?.focus()
              onOpenList()
            }}
            style={styles.list}
          >
            <SvgIcon name="iconListView" />
          </BaseTouch>
        }
        onClear={
          isListView
            ? () => {
                places.handleChangeText('')
                field.current?.blur()
              }
            : undefined
        }
      />
      <View style={styles.rows}>
        <TabList items={TABS} activeIndex={places.tabActiveIndex} onPressItem={onChooseTab} />
        {isElectric(tabData) ? (
          <MultiSelectCategoryList
            items={electric.data ?? []}
            values={places.electric}
            onChange={places.onChangeMultiSelectCategory}
            loading={electric.isPending}
          />
        ) : (
          <CategoryList
            items={categoriesOf(tabData)}
            selectedItem={places.category}
            onPressItem={places.chooseCategory}
          />
        )}
      </View>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  list: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  rows: { marginTop: 10, pointerEvents: 'box-none' },
})
