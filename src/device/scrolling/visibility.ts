/**
 * Reports when a part of the page becomes visible or hidden, by scrolling or because another page covers it. Returns a
 * function that stops it.
 */
export function watchVisibility(element: unknown, onChange: (isVisible: boolean) => void): () => void {
  if (!(element instanceof Element) || typeof IntersectionObserver !== 'function') return () => {}
  const observer = new IntersectionObserver((changes) => onChange(changes.at(-1)?.isIntersecting ?? true))
  observer.observe(element)
  return () => observer.disconnect()
}
