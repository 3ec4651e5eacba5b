import { type ColorValue, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { sheetOf } from '@/ui/kit/look'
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
  const by = (points: number) => points * sizeMultiplier
  return (
    <View testID="toggleSwitch_id_buldftnj" style={sheetOf({ width: by(32), height: by(18) })}>
      <BaseTouch
        type="pressable"
        role="switch"
        aria-checked={isActive}
        accessibilityLabel={accessibilityLabel}
        hitSlop={14}
        onPress={onPress}
        style={sheetOf<ViewStyle>({
          flex: 1,
          padding: by(2),
          borderRadius: by(9),
          alignItems: isActive ? 'flex-end' : 'flex-start',
          backgroundColor: isActive ? activeColor : inactiveColor,
        })}
      >
        <View
          style={sheetOf({
            width: by(14),
            height: by(14),
            borderRadius: by(7),
            backgroundColor: appColors.collection.white,
          })}
        />
      </BaseTouch>
    </View>
  )
}
