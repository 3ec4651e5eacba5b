import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface BlockProps {
  /** Drawn in red, before the rest. */
  titleFirstWord?: string
  title?: string
  /** The way to more of it. */
  rightText?: string
  rightAction?: () => void
  testID?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Where a title of two colours needs two lines, each colour gets its own. */
const NO_BREAK = '\u00a0'

/** A titled part of the home page. Its content runs from edge to edge. */
export const Block = ({ titleFirstWord, title, rightText, rightAction, testID, style, children }: BlockProps) => (
  <View testID={testID} style={[styles.block, style]}>
    <View style={styles.heading}>
      <Text semibold size16 black role="heading" aria-level={2} numberOfLines={2} style={appStyles.flex1}>
        {titleFirstWord ? <Text main>{`${titleFirstWord} `}</Text> : null}
        {titleFirstWord ? title?.replaceAll(' ', NO_BREAK) : title}
      </Text>
      {rightText ? (
        <BaseTouch hitSlop={12} onPress={rightAction} style={styles.more}>
          <Text semibold size13 main>
            {rightText}
          </Text>
          <SvgIcon name="rightArrow" size={16} color={appColors.collection.main} />
        </BaseTouch>
      ) : null}
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  block: { gap: 12 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: appMetrics.gutter.small,
    paddingHorizontal: appMetrics.gutter.base,
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2 },
})
