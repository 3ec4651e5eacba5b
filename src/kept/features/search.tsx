import { ScrollView } from 'react-native'
import type { CatalogSubCategory } from '@/features/search/menus'
import { CatalogSubCategoryItem, iconOf } from '@/features/search/results/CatalogSubCategories'

/** What an entry of the search stands for. */
export const NavMode = { CATALOG: 'catalog', MENU: 'menu', ORDER: 'order', BOOKING: 'booking' } as const

interface ListProps {
  items?: CatalogSubCategory[]
  /** The type of the chosen kind. */
  activeItem?: string
  onPressItem?: (item: CatalogSubCategory) => void
}

/** The kinds of products where there are no pages to change with them. */
export const CatalogSubCategoryList = ({ items = [], activeItem, onPressItem }: ListProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={{ flexGrow: 1, justifyContent: 'space-between', paddingTop: 16 }}
  >
    {items.map((item) => (
      <CatalogSubCategoryItem
        key={item.id}
        label={item.label}
        active={item.type === activeItem}
        iconName={iconOf(item.icon, item.type === activeItem)}
        onPress={() => onPressItem?.(item)}
      />
    ))}
  </ScrollView>
)

export { useSearchInitAPI } from '@/features/search/api'
export { isCacheExpired } from '@/features/search/local/storage'
