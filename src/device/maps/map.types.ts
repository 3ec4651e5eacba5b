import type { ReactNode, Ref } from 'react'
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native'

export interface Coordinate {
  latitude: number
  longitude: number
}

/** Centre and span in degrees. A span of 0 or none on one side means "as the other side needs". */
export interface Region extends Coordinate {
  latitudeDelta?: number
  longitudeDelta?: number
}

export interface MapMarker {
  id: string | number
  coordinate: Coordinate
  /** A picture with its size, or an element of any kind; a red pin when neither is given. */
  image?: ImageSourcePropType
  size?: { width: number; height: number }
  element?: ReactNode
  /** Which point of it stands on the coordinate, as a fraction of its size; may lie outside. Bottom centre by default. */
  anchor?: { x: number; y: number }
  zIndex?: number
  /** What a screen reader says of it. */
  label?: string
  onPress?: () => void
}

export interface MapLine {
  id: string | number
  coordinates: Coordinate[]
  color?: string
  width?: number
}

export interface MapHandle {
  animateToRegion: (region: Region, milliseconds?: number) => void
  /** Shows all the points, with some room around them. */
  fitToCoordinates: (coordinates: Coordinate[], padding?: number) => void
}

export interface MapProps {
  ref?: Ref<MapHandle>
  initialRegion?: Region
  /** Given, the map follows it. */
  region?: Region
  markers?: MapMarker[]
  lines?: MapLine[]
  /** Components that draw on the map: `MapPolyline`, and what is made of it. */
  children?: ReactNode
  /** The dot at the user's own position, once that may be known. */
  showsUserLocation?: boolean
  followsUserLocation?: boolean
  /** A picture of a map: it can't be moved. */
  still?: boolean
  scrollEnabled?: boolean
  zoomEnabled?: boolean
  minZoomLevel?: number
  maxZoomLevel?: number
  onReady?: () => void
  onPress?: (coordinate: Coordinate) => void
  onRegionChangeStart?: () => void
  /** The map has come to rest; also once after it opened. */
  onRegionChangeComplete?: (region: Required<Region>) => void
  onUserLocationChange?: (coordinate: Coordinate) => void
  onTouchStart?: () => void
  onTouchEnd?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}
