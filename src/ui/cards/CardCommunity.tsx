import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { SourceImg } from '@/ui/pictures/SourceImg'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface CommunityItem {
  id: number | string
  community_logo?: string
  community_name?: string
  region_name?: string
}

interface CardCommunityProps {
  communityItem: CommunityItem
  onPress?: (id: CommunityItem['id']) => void
}

const NO_LOGO = 'iconDefaultMotor'

/** One motorcycle community of a list. */
export const CardCommunity = ({ communityItem, onPress }: CardCommunityProps) => (
  <BaseTouch onPress={() => onPress?.(communityItem.id)} style={styles.row} testID="cardCommunity_id_t6w1g8zk">
    <SourceImg
      uri={communityItem.community_logo}
      name={NO_LOGO}
      withDefaultImage
      defaultImage={NO_LOGO}
      style={styles.logo}
    />
    <View style={styles.texts}>
      <Text semibold black numberOfLines={2}>
        {communityItem.community_name}
      </Text>
      <Text semibold main size12 numberOfLines={2}>
        {communityItem.region_name}
      </Text>
    </View>
  </BaseTouch>
)

const { collection } = appColors
const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  row: {
    ...appStyles.boxShadowSoft,
    flexDirection: 'row',
    marginBottom: gutter.large,
    borderRadius: rounded.base,
    backgroundColor: collection.white,
  },
  logo: {
    width: 100,
    height: 100,
    borderTopLeftRadius: rounded.base,
    borderBottomLeftRadius: rounded.base,
    backgroundColor: collection.softGray,
  },
  texts: { flex: 1, justifyContent: 'center', gap: gutter.extraSmall, paddingHorizontal: gutter.base },
})
