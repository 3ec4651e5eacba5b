import { ScrollView, StyleSheet, View } from 'react-native'
import type { NewsCategoryRecord } from '@/data/records/inbox'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  categories: NewsCategoryRecord[]
  current?: NewsCategoryRecord['id']
  isLoading: boolean
  onSelect: (category: NewsCategoryRecord) => void
}

export function CategoryList({ categories, current, isLoading, onSelect }: Props) {
  if (isLoading) {
    return (
      <View style={[styles.chips, styles.skeletons]}>
        <CardWideSkeleton width={96} height={36} radius={18} />
        <CardWideSkeleton width={96} height={36} radius={18} />
      </View>
    )
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {categories.map((category) => (
        <CategoryItem
          key={category.name}
          {...category}
          isCurrent={category.id === current}
          onPress={() => onSelect(category)}
        />
      ))}
    </ScrollView>
  )
}

interface ItemProps extends NewsCategoryRecord {
  isCurrent: boolean
  onPress: () => void
}

function CategoryItem({ id, name, icon, isCurrent, onPress }: ItemProps) {
  const colour = isCurrent ? collection.white : collection.black
  return (
    <BaseTouch
      role="radio"
      aria-checked={isCurrent}
      hitSlop={4}
      onPress={onPress}
      style={[styles.chip, isCurrent && styles.current]}
    >
      {id === 'ALL' ? (
        <SvgIcon name="allNewsCategory" size={16} color={isCurrent ? collection.white : collection.main} />
      ) : icon ? (
        <Img uri={icon} tintColor={isCurrent ? collection.white : undefined} style={styles.icon} />
      ) : null}
      <Text semibold size12 style={{ color: colour }}>
        {name}
      </Text>
    </BaseTouch>
  )
}

const { collection } = appColors
const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: gutter.small, padding: gutter.base },
  skeletons: { flexDirection: 'row' },
  chip: {
    ...appStyles.boxShadowSoft,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: gutter.base,
    borderRadius: 18,
    backgroundColor: collection.white,
  },
  current: { backgroundColor: collection.main },
  icon: { width: 16, height: 16 },
})
