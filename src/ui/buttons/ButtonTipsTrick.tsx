import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { TIPS_GRADIENT } from '@/ui/buttons/FloatingTipsTrick'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appStyles } from '@/ui/theme'

interface Props {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** The wide invitation to read the tips of the day. */
export function ButtonTipsTrick({ onPress, style }: Props) {
  return (
    <BaseTouch onPress={() => onPress?.()} style={[styles.wide, style]} testID="buttonTipsTrick_id_j4w7r1mc">
      <LinearGradient {...TIPS_GRADIENT} style={styles.pill}>
        <Img name="tipsTrick" style={styles.drawing} resizeMode="contain" />
        <View style={appStyles.flex1}>
          <Text bold size13 black>
            Tambah pengetahuan hari ini yuk!
          </Text>
          <View style={styles.more}>
            <Text bold size13 main>
              Lihat selengkapnya
            </Text>
            <SvgIcon name="iconRightArrow" size={18} color={appColors.collection.main} />
          </View>
        </View>
      </LinearGradient>
    </BaseTouch>
  )
}

const styles = StyleSheet.create({
  wide: { alignSelf: 'stretch' },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, paddingRight: 16, borderRadius: 100 },
  drawing: { width: 56, height: 56 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
