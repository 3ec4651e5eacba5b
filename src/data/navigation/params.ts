/**
 * Parameters of every route. The shell fills it from the features' route lists by declaration merging, for which it has
 * to be exported: this room may not import them.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouteParams {}

export type RouteName = keyof RouteParams

/** A name that is known only when the app runs, such as one that a message asks for, goes with any record. */
export type ParamsFor<Name extends RouteName> = RouteName extends Name ? object | undefined : RouteParams[Name]

/** Left out only where the page can do without. */
export type GivenParams<Name extends RouteName> =
  undefined extends ParamsFor<Name> ? [params?: ParamsFor<Name>] : [params: ParamsFor<Name>]

/** Opens a page: the compiler knows each name, and what belongs to it. */
export type OpenPage = <Name extends RouteName>(name: Name, ...params: GivenParams<Name>) => void

/** One of several pages that open together. */
export type PageToOpen = {
  [Name in RouteName]: undefined extends RouteParams[Name]
    ? { name: Name; params?: RouteParams[Name] }
    : { name: Name; params: RouteParams[Name] }
}[RouteName]
