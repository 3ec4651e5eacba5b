import { type ReactNode, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** So long after the first tap the second one of a double tap may come. */
export const DOUBLE_TAP = 300

/** The second tap of a double one isn't meant for what lay beneath a window that the first has closed, nor for the next. */
export function useTapShield(visible: boolean): ReactNode {
  const [isDeaf, setDeaf] = useState(false)
  // On a busy phone the second tap is waiting already: the shield comes before the next event.
  useLayoutEffect(() => {
    if (!visible) return undefined
    return () => {
      setDeaf(true)
      setTimeout(setDeaf, DOUBLE_TAP, false)
    }
  }, [visible])
  return isDeaf ? <View testID="tapShield" style={styles.shield} /> : null
}

const styles = StyleSheet.create({
  // A mouse would mark the texts around it.
  shield: { position: 'absolute', inset: 0, zIndex: 999, userSelect: 'none' },
})
