interface RouteLike {
  name?: string
  params?: object
}

/** A parameter of the screen's route, or the default when the route doesn't carry it. */
// biome-ignore lint/suspicious/noExplicitAny: what a parameter holds is known to the screen
export function getParamsFromNavigation<Value = any>(
  route: RouteLike | null | undefined,
  _navigation: unknown,
  key: string,
  fallback?: Value,
): Value {
  const params = route?.params as Record<string, Value> | undefined
  return params?.[key] ?? (fallback as Value)
}

export function getRouteName(route?: RouteLike | null): string {
  return route?.name ?? ''
}

/** A design's size at another width, its proportions kept. `newWidth` and `width` are the same. */
export function sizeToScreenRatio(designWidth: number, designHeight: number, width: number) {
  return { width, newWidth: width, height: designWidth > 0 ? (designHeight * width) / designWidth : 0 }
}
