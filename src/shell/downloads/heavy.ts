/** Empty in the source. The web build puts here what only heavy components share: gestures, animation. */
export const heavy = true
