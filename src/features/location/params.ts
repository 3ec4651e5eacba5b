import type { Coordinate, Region } from '@/device/maps/map'

/** Where the map starts. A caller may hold the numbers as texts. */
export type PinPoint = { [Key in keyof Coordinate]: number | string } & Pick<Region, 'latitudeDelta' | 'longitudeDelta'>

export interface SelectMapPinPointParams {
  pinPointLocation?: PinPoint | null
  /** Gets the point that was confirmed: the map's centre. */
  handleSelect?: (point: PinPoint) => void
}
