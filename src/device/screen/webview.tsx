import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import type { PageState, WebPageHandle, WebPageProps } from '@/device/screen/webview.types'
import { coverClosedFrame, coverFrames } from '@/device/system/back.web'
import { PAGE_BRIDGE, readBridge } from '@/helpers/pageBridge'

export type { PageState, WebPageHandle, WebPageProps }

const WEB = /^https?:/i
const COMMON = 'allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads'
/** How long a page has to say how far it was scrolled, before it counts as one that can't. */
const SILENCE = 1500

/** The page's own text with our scripts in it; links keep starting from where it came from. */
function prepare(html: string, base: string, script = '') {
  const tag = (text: string) => `<script>${text.replace(/<\/script/gi, '<\\/script')}</script>`
  const origin = WEB.test(base) ? `<base href="${base.replace(/"/g, '%22')}">` : ''
  // The frame is handed scripts to run; only the page around it may do that.
  const runner = `addEventListener('message',function(e){if(e.source===parent&&e.data&&e.data.run)(0,eval)(e.data.run)})`
  const late = script && `addEventListener('load',function(){${script}})`
  return `<!doctype html>${origin}${tag(PAGE_BRIDGE)}${tag(runner)}${tag(late)}${html.replace(/<!doctype[^>]*>/i, '')}`
}

/** What a frame is to show: an address, or a text that was loaded with headers or gets a script. */
type Content = { src: string } | { srcDoc: string }

/**
 * A frame never tells that its page can't be reached: people would be left with the browser's own sorry page. Its
 * server is asked, not the page: some may be opened only once.
 */
async function reach(url: string) {
  if (navigator.onLine) await fetch(new URL(url).origin, { method: 'HEAD', mode: 'no-cors' })
  else throw new Error('Tidak ada koneksi internet')
}

async function load({ html, headers, script, onScroll, onLoadError, ...given }: WebPageProps): Promise<Content> {
  if (html !== undefined) return { srcDoc: prepare(html, '', script) }
  if (!WEB.test(given.url ?? '')) throw new Error('Alamat tidak dapat dibuka')
  // Throws when it only begins like an address.
  const url = new URL(given.url ?? '').href
  if (!headers && !script && !onScroll) {
    if (onLoadError) await reach(url)
    return { src: url }
  }
  try {
    const answer = await fetch(url, { headers })
    if (!answer.ok || !answer.headers.get('content-type')?.includes('html')) return { src: url }
    return { srcDoc: prepare(await answer.text(), answer.url || url, script) }
  } catch {
    // Most foreign pages can't be read from here: they are shown as they are, without headers and scripts.
    if (onLoadError) await reach(url)
    return { src: url }
  }
}

/** A web page inside the app. */
export function WebPage(props: WebPageProps) {
  const { ref, url = '', html, headers, script, textZoom = 100, scrollEnabled = true, style, testID } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const [content, setContent] = useState<Content>()
  const [turn, setTurn] = useState(0)
  const heard = useRef(false)

  const start = useEffectEvent(async (isCurrent: () => boolean) => {
    props.onLoadStart?.()
    try {
      const loaded = await load(props)
      if (isCurrent()) setContent(loaded)
    } catch (error) {
      if (isCurrent()) props.onLoadError?.((error as Error).message)
    }
  })
  const given = JSON.stringify([url, html, headers, script, turn])
  useEffect(() => {
    let current = Boolean(given)
    heard.current = false
    start(() => current)
    return () => {
      current = false
    }
  }, [given])

  const receive = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (!frame.current || source !== frame.current.contentWindow) return
    const message = readBridge(data)
    if (message?.rodana === 'message') props.onMessage?.(message.text, origin === 'null' ? url : origin)
    if (message?.rodana === 'scroll') {
      heard.current = true
      const { offset, visible, content: length } = message
      props.onScroll?.({ offset, visible, content: length })
    }
    if (message?.rodana === 'page' && WEB.test(message.url))
      props.onNavigationStateChange?.({ url: message.url, title: message.title, loading: false })
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event)
    globalThis.addEventListener('message', listener)
    return () => globalThis.removeEventListener('message', listener)
  }, [])
  useEffect(() => coverClosedFrame, [])

  const loaded = () => {
    coverFrames()
    props.onLoadEnd?.()
    if (content && 'srcDoc' in content && url) props.onNavigationStateChange?.({ url, loading: false })
    setTimeout(() => {
      if (!heard.current) props.onScroll?.({ offset: 0, visible: 1, content: 1 })
    }, SILENCE)
  }

  useImperativeHandle(ref, () => ({
    reload: () => setTurn((value) => value + 1),
    runScript: (text) => frame.current?.contentWindow?.postMessage({ run: text }, '*'),
  }))

  // A text of unknown origin must not reach the app's own storage; an address has an origin of its own.
  const isForeign =
    content && 'src' in content && new URL(content.src, globalThis.location.href).origin !== globalThis.location.origin
  const rights = [
    COMMON,
    props.javaScriptEnabled === false ? '' : 'allow-scripts',
    isForeign && props.domStorageEnabled !== false ? 'allow-same-origin' : '',
  ].join(' ')
  return (
    <View style={[{ flex: 1, overflow: 'hidden' }, style]} testID={testID}>
      {content && (
        <iframe
          {...content}
          allow="clipboard-write; fullscreen"
          key={given}
          onLoad={loaded}
          ref={frame}
          sandbox={rights}
          scrolling={scrollEnabled ? 'auto' : 'no'}
          style={{ border: 0, width: '100%', height: '100%', flex: 1, zoom: textZoom / 100 }}
          title={props.url ?? 'Halaman'}
        />
      )}
    </View>
  )
}
