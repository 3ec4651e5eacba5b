import { Dimensions, Platform } from 'react-native'
import { withLookup } from './lookup'

/** In a wide browser window the app stands in a frame of this width. */
const FRAME_WIDTH = 430

export function screenMeasures(width: number, height: number) {
  return {
    screenWidth: Math.min(width, height),
    screenHeight: Math.max(width, height),
    windowWidth: width,
    windowHeight: height,
  }
}

/** A phone that a message has woken has no window yet, and the app fills its screen. */
const { width, height } = Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen')

/** The frame in the browser stays as wide as it is, however low the window. */
function frameMeasures() {
  const frame = Math.min(width, FRAME_WIDTH)
  return { ...screenMeasures(frame, Math.max(frame, height)), windowHeight: height }
}

const measures = Platform.OS === 'web' ? frameMeasures() : screenMeasures(width, height)

export const appMetrics = {
  gutter: withLookup({ extraSmall: 4, small: 8, base: 16, large: 24, extraLarge: 48 }),
  rounded: withLookup({ small: 4, base: 8, large: 16, extraLarge: 24 }),
  smallScreenWidth: 385,
  ...measures,
  /** Things stand closer together, so that what somebody came for is in sight. */
  isLow: measures.windowHeight < 700,
  /** Words need what lies between them. */
  isNarrow: measures.screenWidth < 350,
}
