import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'

interface CollapsibleProps extends Pick<BaseTouchProps, 'activeOpacity' | 'hitSlop' | 'testID'> {
  open: boolean
  onPress: () => void
  /** The row that is pressed. */
  header: ReactNode
  headerStyle?: StyleProp<ViewStyle>
  /** Unmounted while the section is closed, so its state is lost. */
  children?: ReactNode
}

/** The base of all collapsible sections, without styles of its own. */
export const Collapsible = ({ open, header, headerStyle, children, ...touch }: CollapsibleProps) => (
  <>
    <BaseTouch {...touch} aria-expanded={open} style={headerStyle}>
      {header}
    </BaseTouch>
    {open ? children : null}
  </>
)

/** Points down, and up while open. */
export const CollapsibleArrow = ({ open, style }: { open: boolean; style?: StyleProp<ViewStyle> }) => (
  <SvgIcon name="iconBottomArrow" style={[style, open && styles.rotated]} />
)

const styles = StyleSheet.create({ rotated: { transform: [{ rotate: '180deg' }] } })
