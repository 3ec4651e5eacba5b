/** Empty in the source. The web build puts here what several features share and the first pages don't need. */
export const features = true
