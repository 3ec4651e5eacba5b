import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'
import { useUnreadCount } from '../api/messages'
import type { InboxCategory } from '../rules'

interface Props {
  categories: InboxCategory[]
  activeCategory: InboxCategory
  onSelect: (category: InboxCategory) => void
}

/** The categories as round icons; a dot says where something is unread. */
export const IconTabs = ({ categories, activeCategory, onSelect }: Props) => (
  <View role="tablist" style={styles.row}>
    {categories.map((category) => (
      <IconTab
        key={category.category}
        {...category}
        isActive={category.category === activeCategory.category}
        onPress={() => onSelect(category)}
      />
    ))}
  </View>
)

function IconTab({ isActive, onPress, ...category }: InboxCategory & { isActive: boolean; onPress: () => void }) {
  const unread = useUnreadCount(category.category)
  return (
    <BaseTouch
      role="tab"
      aria-selected={isActive}
      accessibilityLabel={unread ? `${category.display_name}, ${unread} belum dibaca` : category.display_name}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={[styles.disc, { backgroundColor: category.backgroundColor }]}>
        <Img name={category.iconName} resizeMode="contain" style={styles.icon} />
        {unread ? <View style={styles.dot} /> : null}
      </View>
      <Text semibold size14 black center>
        {category.display_name}
      </Text>
      <View style={[styles.line, isActive && styles.activeLine]} />
    </BaseTouch>
  )
}

const { collection } = appColors

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: appMetrics.gutter.base, backgroundColor: collection.white },
  tab: { flex: 1, alignItems: 'center', gap: appMetrics.gutter.small },
  disc: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25 },
  icon: { width: 40, height: 40 },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 13,
    height: 13,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: collection.white,
    backgroundColor: collection.main,
  },
  line: { alignSelf: 'stretch', height: 2, backgroundColor: collection.white },
  activeLine: { backgroundColor: collection.main },
})
