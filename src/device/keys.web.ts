const isField = (target: EventTarget | null) =>
  target instanceof HTMLElement && /^(INPUT|TEXTAREA)$/.test(target.tagName)

/** Hears of what is typed on a real keyboard outside every text field. Returns the way to stop. */
export function onTypedKey(listener: (key: string) => void): () => void {
  const listen = (event: KeyboardEvent) => {
    if (!event.ctrlKey && !event.metaKey && !event.altKey && !isField(event.target)) listener(event.key)
  }
  document.addEventListener('keydown', listen)
  return () => document.removeEventListener('keydown', listen)
}
