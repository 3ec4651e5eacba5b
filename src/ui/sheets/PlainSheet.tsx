import { useEffect, useImperativeHandle, useState } from 'react'
import { Animated, ScrollView, View } from 'react-native'
import { nativeDriver } from '@/ui/motion/animation'
import { draggable, usePan } from '@/ui/motion/pan'
import { frameStyles, free, type SheetEngine, type SheetFrameProps } from './frame'

const inPoints = (height: number | string, room: number) =>
  Math.min(typeof height === 'string' ? (Number.parseFloat(height) / 100) * room : height, room)

/** What stands in until the gesture library has arrived: the same sheet, dragged by its handle only. */
function PlainFrame({
  ref,
  startIndex,
  snapPoints,
  panDownToClose,
  handlePanning,
  hideHandle,
  modeless,
  footer,
  onChange,
  children,
}: SheetFrameProps) {
  const [room, setRoom] = useState(0)
  const [index, setIndex] = useState(startIndex)
  const [open] = useState(() => new Animated.Value(0))
  const [drag] = useState(() => new Animated.Value(0))
  const height = inPoints(snapPoints[Math.min(Math.max(index, 0), snapPoints.length - 1)] ?? '50%', room)

  const run = (value: Animated.Value, toValue: number, then?: () => void) =>
    Animated.timing(value, { toValue, duration: 240, useNativeDriver: nativeDriver }).start(
      ({ finished }) => finished && then?.(),
    )
  const moveTo = (to: number) => {
    if (to < 0) return run(open, 0, () => onChange(-1))
    setIndex(to)
    onChange(to)
  }
  useImperativeHandle(ref, () => ({ moveTo }))

  const ready = room > 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: it rises once, as soon as the room is known
  useEffect(() => {
    if (ready) run(open, 1, () => onChange(index))
  }, [ready])

  const pan = usePan({
    enabled: handlePanning,
    onMove: ({ dy }) => drag.setValue(Math.max(0, dy)),
    onEnd: ({ dy, vy }) => {
      if (panDownToClose && (dy > height / 3 || vy > 0.8)) moveTo(-1)
      else run(drag, 0)
    },
  })

  const rise = open.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })
  return (
    <View
      style={[{ flex: 1, justifyContent: 'flex-end' }, free]}
      onLayout={(event) => setRoom(event.nativeEvent.layout.height)}
    >
      {modeless ? null : <Animated.View style={[frameStyles.backdrop, { opacity: open }]} />}
      <Animated.View
        style={[
          frameStyles.sheet,
          modeless && frameStyles.lifted,
          { height, transform: [{ translateY: Animated.add(rise, drag) }] },
        ]}
      >
        {hideHandle ? null : (
          <View style={[frameStyles.handle, draggable]} {...pan}>
            <View style={frameStyles.grip} />
          </View>
        )}
        {children}
        {footer ? <View style={frameStyles.footer}>{footer}</View> : null}
      </Animated.View>
    </View>
  )
}

export const plainSheet: SheetEngine = { Frame: PlainFrame, Scroller: ScrollView }
