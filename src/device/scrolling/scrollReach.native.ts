/** Fingers and screen readers scroll whatever they touch. */
export const scrollReach = (_scroller: unknown): (() => void) | undefined => undefined
