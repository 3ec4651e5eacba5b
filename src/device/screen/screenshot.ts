/** A page never learns of screenshots. */
export function onScreenshot(_listener: () => void): () => void {
  return () => {}
}
