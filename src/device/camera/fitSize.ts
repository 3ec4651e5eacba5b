/** The largest size of the same shape that fits the limits; never larger than it was. */
export function fitSize(width: number, height: number, maxWidth = Infinity, maxHeight = Infinity) {
  const factor = Math.min(1, maxWidth / width, maxHeight / height)
  return { width: Math.round(width * factor), height: Math.round(height * factor) }
}
