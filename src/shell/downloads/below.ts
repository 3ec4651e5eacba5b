/** Empty in the source. The web build puts here what the rest of the home page shares with later features. */
export const below = true
