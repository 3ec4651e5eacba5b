/**
 * A script for pages that are shown inside the app's browser edition. There a page lies in a frame, and the app can
 * neither see its address nor how far it was scrolled: with this script it tells by itself, and
 * `window.ReactNativeWebView.postMessage` works as it does on the phone.
 */
export const PAGE_BRIDGE = `(function () {
  if (window.parent === window) return
  var send = function (message) { window.parent.postMessage(JSON.stringify(message), '*') }
  window.ReactNativeWebView = window.ReactNativeWebView || {
    postMessage: function (text) { send({ rodana: 'message', text: String(text) }) }
  }
  var page = function () { send({ rodana: 'page', url: location.href, title: document.title }) }
  var scroll = function () {
    var root = document.scrollingElement || document.documentElement
    send({ rodana: 'scroll', offset: root.scrollTop, visible: window.innerHeight, content: root.scrollHeight })
  }
  window.addEventListener('load', function () {
    page()
    // A frame may still be without its size now, and pictures come late.
    new ResizeObserver(scroll).observe(document.documentElement)
  })
  window.addEventListener('hashchange', page)
  window.addEventListener('scroll', scroll, { passive: true })
})()`

/** The phone's own browser tells of scrolling only: a page that fits has to say so itself. */
export const TELL_SIZE = `setTimeout(function () {
  var root = document.documentElement
  window.ReactNativeWebView.postMessage(JSON.stringify({
    rodana: 'scroll', offset: window.scrollY, visible: window.innerHeight, content: root.scrollHeight
  }))
}, 500)`

type BridgeMessage =
  | { rodana: 'message'; text: string }
  | { rodana: 'page'; url: string; title: string }
  | { rodana: 'scroll'; offset: number; visible: number; content: number }

/** What a page said over the bridge; a text that it posted by itself counts as a message. */
export function readBridge(data: unknown): BridgeMessage | undefined {
  if (typeof data !== 'string') return undefined
  try {
    const message = JSON.parse(data)
    if (message && typeof message === 'object' && typeof message.rodana === 'string') return message
  } catch {}
  return { rodana: 'message', text: data }
}
