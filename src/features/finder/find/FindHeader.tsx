import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'
import { useElectricCategoriesQuery } from '../api'
import { SearchBox } from '../components/SearchBox'
import { CategoryList, MultiSelectCategoryList, TabList } from './chips'
import { categoriesOf, type FinderTab, isElectric, TABS } from './tabs'
import type { FinderFilter } from './useFinderFilter'

interface FindHeaderProps {
  filter: FinderFilter
  isListView: boolean
  onOpenList: () => void
  onCloseList: () => void
  onChooseTab: (tab: FinderTab, index: number) => void
}

/** Search box, kinds of places and their categories, over the map and over the list. */
export function FindHeader({ filter, isListView, onOpenList, onCloseList, onChooseTab }: FindHeaderProps) {
  const { top } = useInsets()
  const { tabData, field } = filter
  const categoriesQuery = useElectricCategoriesQuery(isElectric(tabData))
  return (
    <View style={[styles.header, { paddingTop: top + gutter.base }]}>
      <SearchBox
        ref={field}
        title="Temukan"
        value={filter.textInput}
        placeholder={`Cari Lokasi ${tabData.text}`}
        onChangeText={filter.handleChangeText}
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
                filter.handleChangeText('')
                field.current?.blur()
              }
            : undefined
        }
      />
      <View style={styles.rows}>
        <TabList items={TABS} activeIndex={filter.tabActiveIndex} onPressItem={onChooseTab} />
        {isElectric(tabData) ? (
          <MultiSelectCategoryList
            items={categoriesQuery.data ?? []}
            values={filter.electricCategories}
            onChange={filter.onChangeMultiSelectCategory}
            loading={categoriesQuery.isPending}
          />
        ) : (
          <CategoryList
            items={categoriesOf(tabData)}
            selectedItem={filter.category}
            onPressItem={filter.chooseCategory}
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
