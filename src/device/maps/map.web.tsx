import { Suspense } from 'react'
import { View } from 'react-native'
import type { MapProps } from '@/device/maps/map.types'
import { lazyPart } from '@/device/system/lazyPart'

export type { Coordinate, MapHandle, MapMarker, MapProps, Region } from '@/device/maps/map.types'
export { MapPolyline } from '@/device/maps/mapLines'
export { regionAround, wholeRegion } from '@/device/maps/region'

const loadMap = () => import('@/device/maps/leafletMap.web')
const LeafletMap = lazyPart(loadMap)

/** Has the map at hand before somebody opens one. */
export const fetchMap = () => loadMap().then(({ wake }) => wake())

export const MapView = (props: MapProps) => (
  <Suspense fallback={<View style={[{ backgroundColor: '#f2efe9' }, props.style]} />}>
    <LeafletMap {...props} />
  </Suspense>
)
