import { Parser } from 'htmlparser2'

export interface HtmlTag {
  name: string
  attributes: Record<string, string>
  children: HtmlNode[]
}
export type HtmlNode = string | HtmlTag

const listed = (names: string) => new Set(names.split(' '))

/** Tags that stand on lines of their own. */
const BLOCKS = listed(
  'address article aside blockquote center dd div dl dt figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr img li main nav ol p pre section table tbody td tfoot th thead tr ul',
)
const INLINE = listed('a b code del em i ins s small span strong strike sub sup u')
/** What is inside them was never meant to be read. */
const SILENT = listed(
  'applet audio button canvas head iframe math noscript object script select style svg template textarea title video',
)

/** Markup nested deeper than any text needs would exhaust the drawing. */
const DEEPEST = 40

export const isBlock = (node: HtmlNode): boolean =>
  typeof node !== 'string' && (BLOCKS.has(node.name) || node.children.some(isBlock))

/**
 * Reads markup as a browser does, however broken, and keeps the tags that the app draws: unknown ones leave their text
 * behind. White space has collapsed, line breaks are "\n".
 */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlTag = { name: 'div', attributes: {}, children: [] }
  const open = [root]
  const parent = () => open.at(-1) ?? root
  let silent = 0
  let preformatted = 0
  let atLineStart = true
  /** The place of the text that was read last. */
  let last: { children: HtmlNode[]; at: number } | undefined

  const add = (text: string) => {
    const { children } = parent()
    if (typeof children.at(-1) === 'string') children.push(children.pop() + text)
    else children.push(text)
    last = { children, at: children.length - 1 }
  }
  const endLine = (pattern: RegExp) => {
    if (last && !preformatted) last.children[last.at] = String(last.children[last.at]).replace(pattern, '')
    atLineStart = true
  }
  const endBlock = () => {
    endLine(/ *\n? *$/)
    last = undefined
  }

  const parser = new Parser({
    onopentag(name, attributes) {
      if (silent || SILENT.has(name)) {
        silent += 1
        return
      }
      if (name === 'br') {
        endLine(/ +$/)
        add('\n')
      }
      if (BLOCKS.has(name)) endBlock()
      if (name === 'pre') preformatted += 1
      const leads = name !== 'a' || !!linkOf({ attributes })
      const known = (BLOCKS.has(name) || INLINE.has(name)) && leads && open.length < DEEPEST
      const tag = known ? { name, attributes, children: [] } : parent()
      if (known) parent().children.push(tag)
      open.push(tag)
    },
    ontext(data) {
      if (silent) return
      const text = preformatted ? data : data.replace(/[ \t\r\n\f]+/g, ' ')
      const kept = atLineStart && !preformatted ? text.replace(/^ /, '') : text
      if (!kept) return
      add(kept)
      atLineStart = kept.endsWith(' ')
    },
    onclosetag(name) {
      if (silent) {
        silent -= 1
        return
      }
      open.pop()
      if (BLOCKS.has(name)) endBlock()
      if (name === 'pre') preformatted -= 1
    },
  })
  parser.end(html)
  endBlock()
  return root.children
}

/** A text with its named and numbered signs as they are meant. */
export const decodeEntities = (text: string) =>
  text.replace(/&#?\w+;/g, (entity) => {
    let sign = ''
    const parser = new Parser({
      ontext(data) {
        sign += data
      },
    })
    parser.end(entity)
    return sign
  })

/** A link's address, when it is one that a text may lead to. */
export function linkOf({ attributes }: Pick<HtmlTag, 'attributes'>): string | undefined {
  // The backend escapes the quotes of some texts once too often.
  const address = (attributes.href ?? '').replace(/\\?"/g, '').trim()
  return /^(https?:\/\/|mailto:|tel:)/i.test(address) ? address : undefined
}

export function pictureOf({ attributes }: HtmlTag): string | undefined {
  const address = (attributes.src ?? '').replace(/\\?"/g, '').trim()
  return /^(https?:\/\/|data:image\/(png|jpe?g|gif|webp);)/i.test(address) ? address : undefined
}
