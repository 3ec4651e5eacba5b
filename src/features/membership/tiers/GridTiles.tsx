import { StyleSheet, View } from 'react-native'
import type { BenefitRecord } from '@/data/records/membership'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { Picture } from '../components/Picture'

interface Props {
  data: readonly BenefitRecord[]
  /** For a benefit without a picture of its own. */
  defaultIcon?: string
  col: number
  maxItem?: number
  onPress?: (item: BenefitRecord) => void
}

export const GridTiles = ({ data, defaultIcon, col, maxItem, onPress }: Props) => (
  <View style={styles.grid}>
    {data.slice(0, maxItem).map((item) => (
      <BaseTouch
        key={`gridTile_${item.benefit_desc}`}
        onPress={() => onPress?.(item)}
        style={[styles.tile, { width: `${100 / col}%` }]}
      >
        <View style={styles.box}>
          <Picture
            name={item.short_desc_image_url || defaultIcon}
            style={[styles.icon, !item.short_desc_image_url && styles.round]}
          />
        </View>
        <Text size11 center numberOfLines={2} style={styles.label}>
          {item.display_name}
        </Text>
      </BaseTouch>
    ))}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: appMetrics.gutter.large },
  tile: { alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  box: { ...appStyles.boxShadow, padding: 12, borderRadius: 12, backgroundColor: appColors.collection.white },
  icon: { width: 40, height: 40, borderRadius: 8 },
  round: { borderRadius: 20 },
  label: { lineHeight: 16, color: appColors.collection.dark },
})
