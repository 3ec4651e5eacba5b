import type { Feature, RouteOptions, RouteParamsOf, RouteTable } from '@/data/navigation/feature'
import { setKnownRoutes } from '@/data/navigation/outside'
import { features } from '@/shell/navigation/features'

type Features = typeof features
type Union<T> = T[keyof T]
type Intersection<U> = (U extends unknown ? (value: U) => void : never) extends (value: infer I) => void ? I : never
type AllParams = Intersection<Union<{ [Key in keyof Features]: RouteParamsOf<Features[Key]> }>>

declare module '@/data/navigation/params' {
  interface RouteParams extends AllParams {}
}

type Lists = Record<string, RouteOptions>

const all: Lists = Object.assign({}, ...(Object.values(features) as Feature<RouteTable>[]).map(({ routes }) => routes))
const pick = (isWanted: (options: RouteOptions) => boolean): Lists =>
  Object.fromEntries(Object.entries(all).filter(([, options]) => isWanted(options)))

/** Pages that slide in from the right. */
export const defaultRouteLists = pick(({ opens, sheet }) => !opens && !sheet)
/** Pages that slide in from the bottom and leave the one beneath in sight. */
export const bottomSheetRouteLists = pick(({ opens, sheet }) => !opens && Boolean(sheet))
/** Second names and names of groups, which open another route. */
export const nestedRouteLists = pick(({ opens }) => Boolean(opens))

setKnownRoutes([
  ...Object.entries(all).map(([name, options]) => ({ ...options, name })),
  { name: 'NotificationGateway', internal: true },
  { name: 'BlankPage', internal: true },
])
