import { Suspense } from 'react'
import { View } from 'react-native'
import { lazyPart } from '@/device/lazyPart'
import type { MapProps } from '@/device/map.types'

export type { Coordinate, MapHandle, MapLine, MapMarker, MapProps, Region } from '@/device/map.types'
export { MapPolyline } from '@/device/mapLines'
export { regionAround, wholeRegion } from '@/device/region'

const LeafletMap = lazyPart(() => import('@/device/leafletMap.web'))

export const MapView = (props: MapProps) => (
  <Suspense fallback={<View style={[{ backgroundColor: '#f2efe9' }, props.style]} />}>
    <LeafletMap {...props} />
  </Suspense>
)
