/**
 * For answers that may arrive late or in another order. Each call of the returned function starts a new request, and
 * returns a check whether that one is still the newest.
 */
export function trackLatestCall() {
  let latestCall = 0
  return () => {
    const call = ++latestCall
    return () => call === latestCall
  }
}
