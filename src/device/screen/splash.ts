/** The page's own HTML may hold an element with the id "splash"; it fades out once the first screen is there. */
const FADE = 250

export const splash = {
  /** Keeps it up until `hide`; called while the program loads. */
  keep: (): void => {},
  /** May be called again and again. */
  hide: (): void => {
    const element = globalThis.document?.getElementById('splash')
    if (!element) return
    element.style.transition = `opacity ${FADE}ms`
    element.style.opacity = '0'
    setTimeout(() => element.remove(), FADE)
  },
}
