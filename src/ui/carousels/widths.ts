import { appMetrics } from '@/ui/theme'

const { gutter, screenWidth } = appMetrics

/** Gap between two cards. */
export const CARD_GAP = gutter.base - gutter.extraSmall
export const DEFAULT_BANNER_WIDTH = 0.88 * screenWidth
/** One page: a card and the gap after it. */
export const DEFAULT_SCROLL_BANNER_WIDTH = DEFAULT_BANNER_WIDTH + CARD_GAP
export const DEFAULT_FULL_BANNER_SCROLL_WIDTH = screenWidth
export const BANNER_HEIGHT = 0.5 * DEFAULT_BANNER_WIDTH
