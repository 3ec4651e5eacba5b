export { FinderMap, pinOf } from './components/FinderMap'
export type { PickTorveParams, TorveDetailMapParams } from './params'
export { coordinateOf, hoursOfToday, kilometresBetween } from './rules'
export { type FinderMapOptions, useFinderMap } from './useFinderMap'
