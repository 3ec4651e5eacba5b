import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appStyles } from '@/ui/theme'

export const TIPS_GRADIENT = {
  colors: ['#f7d2c5', '#fef4e2'],
  start: { x: 0.5, y: 1 },
  end: { x: 0.5, y: 0 },
} as const

interface Props {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A small button over the page's corner that unfolds into an invitation to read the tips of the page. */
export function FloatingTipsTrick({ onPress, style }: Props) {
  const [unfolded, setUnfolded] = useState(false)
  const toggle = () => setUnfolded(!unfolded)
  const open = () => onPress?.()

  return (
    <View style={[styles.place, style]} testID="handleArrowClick_id_n5b2x9ke">
      <LinearGradient {...TIPS_GRADIENT} style={[styles.pill, appStyles.boxShadow]}>
        {unfolded ? (
          <BaseTouch onPress={open} style={styles.invitation}>
            <Text bold size11 black>
              {'Klik untuk tambah\npengetahuan yuk!'}
            </Text>
          </BaseTouch>
        ) : null}
        <BaseTouch onPress={toggle} style={styles.arrow} accessibilityLabel={unfolded ? 'Tutup ajakan' : 'Buka ajakan'}>
          <SvgIcon name="iconRightArrow" color={appColors.collection.main} style={!unfolded && styles.turned} />
        </BaseTouch>
      </LinearGradient>
      <BaseTouch onPress={unfolded ? open : toggle} style={styles.picture} accessibilityLabel="Tips">
        <Img name="tipsTrick" style={styles.drawing} resizeMode="contain" />
      </BaseTouch>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, bottom: 48 },
  pill: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 48, borderRadius: 24 },
  invitation: { justifyContent: 'center', minHeight: 48, paddingLeft: 8 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 40, height: 48 },
  turned: { transform: [{ rotate: '180deg' }] },
  picture: { position: 'absolute', left: -4, top: -4 },
  drawing: { width: 56, height: 56 },
})
