import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native'
import type { NativeStackNavigationOptions, NativeStackNavigatorProps } from '@react-navigation/native-stack'
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import type { CreateStack, StackOptions } from '@/shell/navigation/stack.types'

const SHIFT = 28
const TIME = 200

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
  const [shown] = useState(() => new Animated.Value(isFirst ? 1 : 0))
  useEffect(() => {
    const easing = Easing.out(Easing.cubic)
    const entrance = Animated.timing(shown, { toValue: 1, duration: TIME, easing, useNativeDriver: false })
    entrance.start()
    return () => entrance.stop()
  }, [shown])
  const shift = shown.interpolate({ inputRange: [0, 1], outputRange: [SHIFT, 0] })
  const transform = isSheet ? [{ translateY: shift }] : [{ translateX: shift }]
  return (
    <Animated.View
      aria-hidden={isOnTop ? undefined : true}
      style={[StyleSheet.absoluteFill, { opacity: shown, transform }, !isInSight && styles.hidden]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  hidden: { display: 'none' },
})

export const createStack = createNavigatorFactory(StackNavigator) as CreateStack
