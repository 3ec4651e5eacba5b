import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { TorveRecord } from '@/data/records/finder'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appColors } from '@/ui/theme'
import { PlaceLogo } from '../components/PlaceLogo'
import { Rating } from '../components/placeParts'

interface CardTorveLiteProps {
  data: TorveRecord
  /** "main" for a workshop, "pos" for one of its outlets. */
  torveType: 'main' | 'pos'
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

export const CardTorveLite = ({ data, torveType, onPress, style }: CardTorveLiteProps) => (
  <BaseTouch onPress={onPress} style={[styles.card, style]}>
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text semibold size14 black>
          {data.name}
        </Text>
        <Rating place={data} />
      </View>
      <PlaceLogo place={{ is_pos_service: torveType === 'pos' }} />
    </View>
    <Text medium size12 softBlack numberOfLines={2} ellipsizeMode="tail">
      {data.address}
    </Text>
  </BaseTouch>
)

const styles = StyleSheet.create({
  card: {
    gap: 6,
    paddingVertical: 14,
    backgroundColor: appColors.collection.white,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.newSoftGray,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
})
