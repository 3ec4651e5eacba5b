/** Empty in the source. The web build puts here what the dashboard shares with later features. */
export const home = true
