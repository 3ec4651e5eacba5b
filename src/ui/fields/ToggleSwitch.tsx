import { type ColorValue, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { cachedStyle } from '@/ui/kit/kitStyle'
import { appColors } from '@/ui/theme'

interface ToggleSwitchProps {
  isActive?: boolean
  onPress?: () => void
  activeColor?: ColorValue
  inactiveColor?: ColorValue
  sizeMultiplier?: number
  accessibilityLabel?: string
}

/** A controlled switch. */
export function ToggleSwitch({
  isActive = false,
  onPress,
  activeColor = appColors.collection.main,
  inactiveColor = appColors.collection.softGray,
  sizeMultiplier = 1,
  accessibilityLabel,
}: ToggleSwitchProps) {
  const scale = (points: number) => points * sizeMultiplier
  return (
    <View testID="toggleSwitch_id_buldftnj" style={cachedStyle({ width: scale(32), height: scale(18) })}>
      <BaseTouch
        type="pressable"
        role="switch"
        aria-checked={isActive}
        accessibilityLabel={accessibilityLabel}
        hitSlop={14}
        onPress={onPress}
        style={cachedStyle<ViewStyle>({
          flex: 1,
          padding: scale(2),
          borderRadius: scale(9),
          alignItems: isActive ? 'flex-end' : 'flex-start',
          backgroundColor: isActive ? activeColor : inactiveColor,
        })}
      >
        <View
          style={cachedStyle({
            width: scale(14),
            height: scale(14),
            borderRadius: scale(7),
            backgroundColor: appColors.collection.white,
          })}
        />
      </BaseTouch>
    </View>
  )
}
