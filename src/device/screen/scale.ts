import { Dimensions, PixelRatio, Platform } from 'react-native'

/** Of the screen that all sizes were drawn for. */
const DESIGN_WIDTH = 375
/** In the browser the app stands in a frame of this width at most. */
const WIDEST = 430

const window = Dimensions.get('window')
const width = Platform.OS === 'web' ? Math.min(window.width, WIDEST) : window.width

const toPixel = (size: number) => PixelRatio.roundToNearestPixel(size)

export const horizontalScale = (size: number): number => (width / DESIGN_WIDTH) * size
export const scale = (size: number): number => toPixel(horizontalScale(size))

/** Grows with the screen, but less than the screen does: half as much unless told otherwise. */
export const moderateScale = (size: number, factor = 0.5): number => toPixel(size + (scale(size) - size) * factor)

/** Height of a picture of the given width that keeps the proportions of its design. */
export function getImageHeight(image: { designWidth: number; designHeight: number; actualWidth: number }): number {
  const { designWidth, designHeight, actualWidth } = image
  return designWidth === 0 ? designHeight : Math.round(actualWidth * (designHeight / designWidth))
}
