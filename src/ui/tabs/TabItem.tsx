import { brand } from '@editions'
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import {
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { TabHeading } from '@/ui/tabs/TabHeading'
import { appMetrics } from '@/ui/theme'

interface TabItemProps {
  name?: ReactNode
  /** In place of `name`. */
  children?: ReactNode
  page?: number
  onPress?: (page: number) => void
  onLayout?: (event: LayoutChangeEvent) => void
  active?: boolean
  style?: StyleProp<ViewStyle>
  activeStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  activeTextStyle?: StyleProp<TextStyle>
  tabHeaderStyle?: StyleProp<ViewStyle>
  activeBold?: boolean
  /** Icon before the label. */
  icon?: string
  gradient?: boolean
  gradientProps?: Partial<LinearGradientProps>
  buttonTransparent?: boolean
  testID?: string
}

/** One tab of a `ScrollableTabBar`. */
export function TabItem({
  name,
  children,
  page = 0,
  onPress,
  onLayout,
  active = false,
  style,
  activeStyle,
  textStyle,
  activeTextStyle,
  tabHeaderStyle,
  activeBold = true,
  icon,
  gradient = false,
  gradientProps,
  buttonTransparent,
  testID,
}: TabItemProps) {
  const content = children ?? name
  return (
    <Button
      role="tab"
      aria-selected={active}
      transparent={buttonTransparent}
      onPress={() => onPress?.(page)}
      onLayout={onLayout}
      testID={testID}
      style={[styles.button, style, active && activeStyle]}
    >
      {gradient ? (
        <LinearGradient
          {...gradientProps}
          colors={gradientProps?.colors ?? [brand('#fb6c6a'), brand('#fda5a3')]}
          style={[StyleSheet.absoluteFill, gradientProps?.style]}
        />
      ) : null}
      <TabHeading scrollable active={active} style={[styles.heading, tabHeaderStyle]}>
        {typeof content === 'string' ? (
          <>
            {icon ? <SvgIcon name={icon} /> : null}
            <Text center numberOfLines={2} bold={active && activeBold} style={[textStyle, active && activeTextStyle]}>
              {content}
            </Text>
          </>
        ) : (
          content
        )}
      </TabHeading>
    </Button>
  )
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: 0,
    ...(Platform.OS === 'ios' && { minWidth: 120, width: appMetrics.screenWidth * 0.3 }),
  },
  heading: { backgroundColor: 'transparent', justifyContent: 'center', paddingHorizontal: appMetrics.gutter.base },
})
