import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { usePageBackHandler } from '@/ui/pages/usePageBackHandler'
import { appMetrics } from '@/ui/theme'

const { gutter } = appMetrics

/** A round back button for pages without a header; the phone's back button does the same. */
export function RoundBackButton({ onPress }: { onPress?: () => void }) {
  usePageBackHandler(() => onPress?.(), !!onPress)
  return (
    <View style={styles.container}>
      <BaseTouch onPress={onPress} accessibilityLabel="Kembali" hitSlop={6} style={styles.round}>
        <SvgIcon name="iconBack" size={20} />
      </BaseTouch>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { alignSelf: 'flex-start', zIndex: 1, paddingVertical: gutter.small, paddingRight: gutter.base },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: gutter.base * 2,
    height: gutter.base * 2,
    marginLeft: 14,
    marginTop: gutter.extraSmall,
    borderRadius: gutter.base,
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
})
