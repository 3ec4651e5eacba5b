import { useLayoutEffect, useRef, useState } from 'react'
import { PanResponder, type PanResponderGestureState, type ViewStyle } from 'react-native'

interface PanHandlers {
  enabled?: boolean
  onMove: (gesture: PanResponderGestureState) => void
  onEnd: (gesture: PanResponderGestureState) => void
}

/** For every view that is dragged: else a phone's browser takes the finger's way for scrolling, and tells of it late. */
export const draggable = { touchAction: 'none' } as ViewStyle

/** A drag across a view. One responder lives as long as the view, so that a redraw doesn't break a running drag. */
export function usePan(handlers: PanHandlers) {
  const latest = useRef(handlers)
  useLayoutEffect(() => {
    latest.current = handlers
  })
  const [responder] = useState(() => {
    const claims = () => latest.current.enabled !== false
    const end = (_: unknown, gesture: PanResponderGestureState) => latest.current.onEnd(gesture)
    return PanResponder.create({
      onStartShouldSetPanResponder: claims,
      onMoveShouldSetPanResponder: claims,
      onPanResponderMove: (_, gesture) => latest.current.onMove(gesture),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    })
  })
  return responder.panHandlers
}
