import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'

interface FoldProps extends Pick<BaseTouchProps, 'activeOpacity' | 'hitSlop' | 'testID'> {
  open: boolean
  onPress: () => void
  /** The row that is pressed. */
  head: ReactNode
  headStyle?: StyleProp<ViewStyle>
  /** Folds away: what is inside starts afresh each time. */
  children?: ReactNode
}

/** What all sections that fold have in common; their looks are their own. */
export const Fold = ({ open, head, headStyle, children, ...touch }: FoldProps) => (
  <>
    <BaseTouch {...touch} aria-expanded={open} style={headStyle}>
      {head}
    </BaseTouch>
    {open ? children : null}
  </>
)

/** Points down, and up while open. */
export const FoldArrow = ({ open, style }: { open: boolean; style?: StyleProp<ViewStyle> }) => (
  <SvgIcon name="iconBottomArrow" style={[style, open && styles.turned]} />
)

const styles = StyleSheet.create({ turned: { transform: [{ rotate: '180deg' }] } })
