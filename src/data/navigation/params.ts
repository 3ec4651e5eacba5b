/**
 * Parameters of every route. The shell fills it from the features' route lists by declaration merging,
 * because this room may not import them.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
interface RouteParams {}

export type RouteName = keyof RouteParams

/** A route without declared parameters accepts any record: it may be opened by the backend's words. */
export type ParamsFor<Name> = Name extends keyof RouteParams
  ? RouteParams[Name] extends undefined
    ? object | undefined
    : RouteParams[Name]
  : object | undefined
