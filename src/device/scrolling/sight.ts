/** Tells whenever a part of the page comes into sight or leaves it, scrolled away or beneath another page. */
export function watchSight(part: unknown, tell: (isInSight: boolean) => void): () => void {
  if (!(part instanceof Element) || typeof IntersectionObserver !== 'function') return () => {}
  const observer = new IntersectionObserver((changes) => tell(changes.at(-1)?.isIntersecting ?? true))
  observer.observe(part)
  return () => observer.disconnect()
}
