import { useState } from 'react'
import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { measuredSource } from '@/ui/pictures/measuredSource'
import { Picture } from '@/ui/pictures/Picture'
import { useImageAspectRatio } from '@/ui/pictures/useImageAspectRatio'

/** So many times its own size an edge is drawn: what is seen of it is next to one colour a line. */
const STRETCH = 80

/**
 * Lies beneath a picture that is shown whole: where that one leaves its box free, its edges run on, so that nobody sees
 * where it ends.
 */
export function RunOn({ source }: { source: ImageSourcePropType | undefined }) {
  const [box, setBox] = useState({ width: 0, height: 0 })
  const { uri, aspectRatio: known } = measuredSource(source)
  const measured = useImageAspectRatio({ uri, enabled: !known })
  const ratio = known ?? (measured.loading || measured.error ? 0 : measured.aspectRatio)

  const aside = (box.width - box.height * ratio) / 2
  const above = (box.height - box.width / ratio) / 2
  const free = ratio > 0 ? Math.max(aside, above) : 0
  // It reaches beneath the picture, which may end up to a point earlier than reckoned: else a line would shine through.
  const room = free > 0 ? Math.ceil(free) + 1 : 0
  const isAside = aside > above
  const frame = isAside ? { top: 0, bottom: 0, width: room } : { left: 0, right: 0, height: room }
  const stretched = { transform: [isAside ? { scaleX: STRETCH } : { scaleY: STRETCH }] }
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
      {room > 0 && source
        ? [styles.start, styles.end].map((edge) => (
            <View key={edge === styles.start ? 'start' : 'end'} style={[styles.edge, frame, edge]}>
              <Picture source={source} resizeMode="stretch" alt="" style={[styles.whole, stretched, edge]} />
            </View>
          ))
        : null}
    </View>
  )
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', overflow: 'hidden' },
  start: { top: 0, left: 0, transformOrigin: 'left top' },
  end: { right: 0, bottom: 0, transformOrigin: 'right bottom' },
  whole: { width: '100%', height: '100%' },
})
