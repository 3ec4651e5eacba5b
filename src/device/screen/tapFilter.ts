import { isStrayTap } from './strayTap'

/**
 * When the user has tapped: on a slow phone, some time ago. Some versions of Safari are wrong by minutes after the phone
 * has slept. Every tap would then look too early.
 */
function timeOfTap({ timeStamp }: Event) {
  const now = performance.now()
  return Math.abs(now - timeStamp) < 5000 ? timeStamp : now
}

function filterTap(event: PointerEvent) {
  const { pageX, pageY, detail, pointerType, target } = event
  // The press of a key or of a screen reader may have no place.
  if (!detail || !(pageX || pageY)) return
  const isBackArrow = !!(target as Element).closest('[aria-label="Kembali"]')
  // Clicks have no pointer type in Safari and in older versions of Firefox.
  const isMouse = pointerType ? pointerType === 'mouse' : !navigator.maxTouchPoints
  // A mouse counts the clicks that belong together, as its user has set it.
  const hasRested = isMouse && detail === 1
  if (!isStrayTap({ pageX, pageY, at: timeOfTap(event), isBackArrow, hasRested })) return
  event.stopPropagation()
  event.preventDefault()
}

/** Keeps stray taps from everything in the browser's window. */
export const installTapFilter = () => addEventListener('click', filterTap, true)
