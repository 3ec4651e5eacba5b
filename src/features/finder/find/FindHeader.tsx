import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { useInsets } from '@/ui/kit/SafeArea'
import { appMetrics } from '@/ui/theme'
import { useElectricCategoriesQuery } from '../api'
import { SearchBox } from '../components/SearchBox'
import { CategoryList, MultiSelectCategoryList, TabList } from './chips'
import { categoriesOf, type FinderTab, isElectric, TABS } from './tabs'
import type { Choice } from './useChoice'

interface FindHeaderProps {
  choice: Choice
  isListView: boolean
  onOpenList: () => void
  onCloseList: () => void
  onChooseTab: (tab: FinderTab, index: number) => void
}

/** Search box, kinds of places and their categories, over the map and over the list. */
export function FindHeader({ choice, isListView, onOpenList, onCloseList, onChooseTab }: FindHeaderProps) {
  const { top } = useInsets()
  const { tabData, field } = choice
  const electric = useElectricCategoriesQuery(isElectric(tabData))
  return (
    <View style={[styles.header, { paddingTop: top + gutter.base }]}>
      <SearchBox
        ref={field}
        value={choice.textInput}
        placeholder={`Cari Lokasi ${tabData.text}`}
        onChangeText={choice.handleChangeText}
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
                choice.handleChangeText('')
                field.current?.blur()
              }
            : undefined
        }
      />
      <View style={styles.rows}>
        <TabList items={TABS} activeIndex={choice.tabActiveIndex} onPressItem={onChooseTab} />
        {isElectric(tabData) ? (
          <MultiSelectCategoryList
            items={electric.data ?? []}
            values={choice.electric}
            onChange={choice.onChangeMultiSelectCategory}
            loading={electric.isPending}
          />
        ) : (
          <CategoryList
            items={categoriesOf(tabData)}
            selectedItem={choice.category}
            onPressItem={choice.chooseCategory}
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
