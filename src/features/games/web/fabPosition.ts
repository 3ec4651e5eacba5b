export const FAB_STARTING_POSITION = 0
/** The vertical offset of a button that was dropped below its original place. */
export const FAB_AFTER_OPENED = -35
export const FAB_WIDTH = 60
export const FAB_HEIGHT = 60
export const FAB_BORDER_RADIUS = 30
export const FAB_BACKGROUND_COLOR = '#2EC4B6'
export const FAB_MARGIN = 10
export const FAB_ROTATION_OPEN = 190
export const FAB_ROTATION_CLOSE = 0
const MAX_HEIGHT_SHARE = 0.75

interface Drop {
  /** Offsets from the place at the right edge: leftward and upward are negative. */
  x: number
  y: number
  screen: { width: number; height: number }
}

/** The position of the button after a drag: at the nearer side of the screen, and not too high to reach. */
export function positionAfterDrag({ x, y, screen }: Drop) {
  const top = -MAX_HEIGHT_SHARE * screen.height
  const restY = y < top ? top : y > FAB_STARTING_POSITION ? FAB_AFTER_OPENED : y
  return x > -screen.width / 2
    ? { x: FAB_STARTING_POSITION - 2 * FAB_MARGIN, y: restY, rotation: FAB_ROTATION_CLOSE }
    : { x: -screen.width + FAB_WIDTH + 2 * FAB_MARGIN, y: restY, rotation: FAB_ROTATION_OPEN }
}
