import { StyleSheet, View } from 'react-native'
import type { RewardOffer } from '@/data/records/motor'
import { BaseTouch } from '@/ui/BaseTouch'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { SourceImg } from '@/ui/SourceImg'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** A voucher to choose. */
export const RewardCard = ({ offer, onPress }: { offer: RewardOffer; onPress: () => void }) => (
  <BaseTouch aria-label={offer.name} onPress={onPress} style={styles.card}>
    <SourceImg
      uri={offer.image}
      withDefaultImage
      defaultImage="defaultBanner"
      resizeMode="cover"
      style={styles.picture}
    />
    <View style={styles.row}>
      {offer.logo ? <SourceImg uri={offer.logo} resizeMode="contain" style={styles.logo} /> : null}
      <View style={styles.texts}>
        <Text semibold size14 black numberOfLines={2}>
          {offer.name}
        </Text>
        <Text size12>{`Berlaku hingga ${offer.expired_at || '-'}`}</Text>
      </View>
      <Button small text="Ambil" onPress={onPress} style={styles.button} />
    </View>
  </BaseTouch>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
    overflow: 'hidden',
    ...appStyles.boxShadowSoft,
  },
  picture: { width: '100%', height: 140 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: gutter.base },
  logo: { width: 44, height: 36 },
  texts: { flex: 1, gap: 2 },
  button: { alignSelf: 'center' },
})
