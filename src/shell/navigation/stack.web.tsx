import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native'
import type { NativeStackNavigationOptions, NativeStackNavigatorProps } from '@react-navigation/native-stack'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { outOfSight } from '@/device/scrolling/outOfSight'
import type { CreateStack, StackOptions } from '@/shell/navigation/stack.types'

/** The pages on top of each other; a new one comes in from the right, a sheet from below. */
function StackNavigator(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    Record<string, () => void>,
    NativeStackNavigationOptions,
    Record<string, never>
  >(StackRouter, props as never)

  const options = (key: string): StackOptions => descriptors[key]?.options ?? {}
  const lowestInSight = state.routes.findLastIndex(({ key }) => options(key).presentation !== 'transparentModal')
  return render(
    <View style={styles.fill}>
      <style>{ARROW}</style>
      {state.routes.map(({ key }, index) => (
        <Page
          key={key}
          isFirst={index === 0}
          isSheet={options(key).animation === 'slide_from_bottom'}
          isInSight={index >= lowestInSight}
          isOnTop={index === state.index}
        >
          {descriptors[key]?.render()}
        </Page>
      ))}
    </View>,
  )
}

interface PageProps {
  isFirst: boolean
  isSheet: boolean
  isInSight: boolean
  isOnTop: boolean
  children: ReactNode
}

function Page({ isFirst, isSheet, isInSight, isOnTop, children }: PageProps) {
  const [wasCovered, setWasCovered] = useState(false)
  if (!isOnTop && !wasCovered) setWasCovered(true)
  return (
    <View
      aria-hidden={isOnTop ? undefined : true}
      {...(wasCovered && COMES_BACK)}
      style={[
        StyleSheet.absoluteFill,
        !isFirst && (isSheet ? styles.fromBelow : styles.fromRight),
        isOnTop && !isSheet && (isFirst ? styles.deaf : styles.fromRightDeaf),
        !isInSight && styles.hidden,
      ]}
    >
      {children}
    </View>
  )
}

/** The browser moves the page by itself, also while its content is still being drawn. */
const from = (transform: string) => ({ from: { opacity: 0, transform }, to: { opacity: 1, transform: 'none' } })
/** The second tap of a double one isn't meant for a button that has just come under the finger. */
const DEAF = { from: { pointerEvents: 'none' }, to: { pointerEvents: 'none' } }

/** Except for the arrow of a page that comes back: whoever presses it twice wants to go two pages back. */
const COMES_BACK = { dataSet: { back: true } }
const ARROW = '[data-back] [aria-label="Kembali"] { pointer-events: auto }'

const entrance = (animationDuration: string, ...animationKeyframes: object[]) =>
  ({ animationKeyframes, animationDuration, animationTimingFunction: 'cubic-bezier(0.33, 1, 0.68, 1)' }) as ViewStyle
const FROM_RIGHT = from('translateX(28px)')

const styles = StyleSheet.create({
  // Hidden would do for the eye, but a field or button that gets the focus could still push all pages sideways.
  fill: { flex: 1, overflow: 'clip' } as object as ViewStyle,
  fromRight: entrance('200ms', FROM_RIGHT),
  // These come and go with the page's place on top, so a page that somebody comes back to is deaf for a moment too.
  fromRightDeaf: entrance('200ms, 300ms', FROM_RIGHT, DEAF),
  deaf: entrance('300ms', DEAF),
  // Through a deaf sheet the tap would reach the page beneath.
  fromBelow: entrance('200ms', from('translateY(28px)')),
  hidden: outOfSight,
})

export const createStack = createNavigatorFactory(StackNavigator) as CreateStack
