import { Image, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Gallery } from 'react-native-zoom-toolkit'
import { appMetrics } from '@/ui/theme'

const { screenWidth: side } = appMetrics

export interface ZoomGalleryProps {
  /** Addresses. */
  pictures: string[]
  initialIndex?: number
  onIndexChange?: (index: number) => void
}

/** Pictures to swipe through and to zoom into. A window of its own needs a gesture root of its own. */
export default function ZoomGallery({ pictures, initialIndex = 0, onIndexChange }: ZoomGalleryProps) {
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <Gallery
        data={pictures}
        keyExtractor={(uri, index) => `${index} ${uri}`}
        initialIndex={initialIndex}
        onIndexChange={onIndexChange}
        renderItem={(uri) => <Image source={{ uri }} resizeMode="contain" style={{ width: side, height: side }} />}
      />
    </GestureHandlerRootView>
  )
}
