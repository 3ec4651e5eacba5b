/**
 * All tabs of a browser share one storage. When another one has changed what this one stands on, it starts anew: else
 * it would go on with what is over, and take away what is new.
 */
export function restartWhenStale(isStale: () => boolean, restart = () => location.reload()): void {
  globalThis.addEventListener('storage', () => isStale() && restart())
}
