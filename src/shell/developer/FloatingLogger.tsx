import { Pressable, StyleSheet } from 'react-native'
import { useAppSelector } from '@/data/store'
import { reduxGlobalAction } from '@/data/store/actions'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'

const ID = 'comp_id_dplrdykf'

/** Opens and closes the developer log page from everywhere; only there once a developer has unlocked it. */
export function FloatingLogger() {
  const { loggerEnabled, isShowLogger } = useAppSelector(({ global }) => global)
  if (!loggerEnabled) return null
  return (
    <Pressable
      accessibilityLabel={ID}
      accessibilityRole="button"
      onPress={() => reduxGlobalAction({ isShowLogger: !isShowLogger })}
      style={styles.button}
      testID={ID}
    >
      <SvgIcon name={isShowLogger ? 'iconCloseBlack' : 'iconMudikTrackingMotor'} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 100,
    left: 30,
    zIndex: 100,
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: appMetrics.rounded.extraLarge,
    backgroundColor: appColors.collection.softGray,
  },
})
