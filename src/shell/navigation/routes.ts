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

export interface RegisteredRoute extends RouteOptions {
  name: string
}

const all: RegisteredRoute[] = (Object.values(features) as Feature<unknown>[]).flatMap(({ routes }) =>
  Object.entries(routes as RouteTable).map(([name, options]) => ({ ...options, name })),
)

/** Routes with a screen of their own. */
export const registeredRoutes = all.filter(({ opens }) => !opens)
/** Second names, and the routes that open in their place. */
export const secondNames = new Map(all.flatMap(({ name, opens }) => (opens ? [[name, opens] as const] : [])))

setKnownRoutes([...all, { name: 'NotificationGateway', internal: true }, { name: 'BlankPage', internal: true }])
