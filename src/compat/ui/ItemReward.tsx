import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface ItemRewardProps {
  title?: string
  /** Both prices, already formatted: "1.500". */
  point?: string
  price?: string
  /** URL of the picture. */
  image?: string
  /** Replaces the prices; an icon then replaces the picture. */
  desc?: string
  icon?: string
  onPress?: () => void
  /** Shows the picture behind the whole card. */
  hasThumbnail?: boolean
}

/** One reward that points can buy. */
export function ItemReward({ title, point, price, image, desc, icon, onPress, hasThumbnail }: ItemRewardProps) {
  const isWide = hasThumbnail && !desc
  return (
    <BaseTouch testID="itemReward_id_ygv18wxz" onPress={onPress} style={styles.card}>
      {desc ? (
        <View style={[styles.picture, styles.centred]}>
          {icon ? <SvgIcon name={icon} /> : <Img name="iconReferal" resizeMode="contain" style={styles.icon} />}
        </View>
      ) : (
        <Img isURL name={image} resizeMode="cover" style={isWide ? styles.background : styles.picture} />
      )}
      <View style={isWide ? styles.panel : styles.texts}>
        <Text semibold size12 black numberOfLines={2}>
          {title}
        </Text>
        {desc ? (
          <Text size10 numberOfLines={3}>
            {desc}
          </Text>
        ) : (
          <View style={styles.prices}>
            <Img name="iconCoinRed" style={styles.coin} />
            <Text size10>{`${point} poin`}</Text>
            {price ? <Text size10>{`Rp ${price}`}</Text> : null}
          </View>
        )}
      </View>
    </BaseTouch>
  )
}

const { gutter } = appMetrics
const HEIGHT = 100
const text = { justifyContent: 'center', gap: 4, padding: 12 } as const

const styles = StyleSheet.create({
  card: {
    ...appStyles.card,
    flexDirection: 'row',
    overflow: 'hidden',
    height: HEIGHT,
    marginBottom: gutter.base,
  },
  picture: { width: HEIGHT, height: HEIGHT },
  centred: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 56, height: 56 },
  // The panel covers the picture's right half. At full width, the picture would shine through at the card's corners.
  background: { width: '95%', height: HEIGHT },
  texts: { ...text, flex: 1 },
  panel: {
    ...text,
    position: 'absolute',
    right: 0,
    width: '50%',
    height: HEIGHT,
    backgroundColor: appColors.collection.white,
  },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  coin: { width: 14, height: 14 },
})
