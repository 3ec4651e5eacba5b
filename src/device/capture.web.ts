import type { Captured, CaptureOptions } from '@/device/capture.types'
import { base64Of } from '@/device/fileNames'

export type { Captured, CaptureOptions }

async function draw(element: HTMLElement, wanted: CaptureOptions, style: Partial<CSSStyleDeclaration> = {}) {
  const { format = 'jpg', quality = 0.9, result = 'file' } = wanted
  const { toJpeg, toPng } = await import('html-to-image')
  // Pictures of foreign pages may not be read back; the rest is drawn without them.
  const options = {
    quality,
    pixelRatio: 2,
    style,
    skipFonts: false,
    // In a picture nothing runs, so the page's word to browsers without scripts would show.
    filter: (node: Node) => node.nodeName !== 'NOSCRIPT',
    imagePlaceholder: 'data:image/gif;base64,R0lGODlhAQABAAAAACw=',
  }
  // The picture takes over how elements look, and would show scrollbars that a phone keeps to itself.
  const hidden = document.createElement('style')
  hidden.textContent = '* { scrollbar-width: none !important }'
  document.head.append(hidden)
  const drawing =
    format === 'png' ? toPng(element, options) : toJpeg(element, { ...options, backgroundColor: '#ffffff' })
  const picture = await drawing.finally(() => hidden.remove())
  if (result === 'data') return picture
  if (result === 'base64') return base64Of(picture)
  return URL.createObjectURL(await (await fetch(picture)).blob())
}

/** A picture of one view. The view needs `collapsable={false}`, else Android may have dropped it. */
export async function captureView(view: Captured, options: CaptureOptions = {}): Promise<string> {
  // In the browser a view is the element itself.
  const element = view.current as unknown as HTMLElement | null
  if (!element) throw new Error('Nothing to capture')
  return draw(element, options)
}

/** A picture of the whole app. */
export const captureScreen = (options: CaptureOptions = {}): Promise<string> =>
  // In a wide window the app stands in the middle; the picture starts at its own edge.
  draw(document.body, options, { margin: '0' })
