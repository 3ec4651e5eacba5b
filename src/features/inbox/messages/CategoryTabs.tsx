import { ScrollView, StyleSheet } from 'react-native'
import Chip from '@/ui/tabs/Chip'
import { appMetrics } from '@/ui/theme'
import type { InboxCategory } from '../rules'

interface Props {
  categoryLists: InboxCategory[]
  activeCategory: InboxCategory
  onSelect: (category: InboxCategory) => void
}

export const CategoryTabs = ({ categoryLists, activeCategory, onSelect }: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={styles.chips}>
    {categoryLists.map((category) => (
      <Chip
        key={category.category}
        id={category}
        title={category.display_name}
        isSelected={category.category === activeCategory.category}
        onPress={onSelect}
      />
    ))}
  </ScrollView>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: gutter.small, padding: gutter.base },
})
