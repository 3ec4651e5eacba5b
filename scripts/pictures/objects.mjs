import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { motorcycle } from './motorcycles.mjs'
import { ownObject } from './ownObjects.mjs'

const require = createRequire(import.meta.url)
const emoji = JSON.parse(readFileSync(require.resolve('@iconify-json/fluent-emoji-flat/icons.json'), 'utf8')).icons

/**
 * Draws an object by its name into a square of `size` at `x`, `y`. "motor/sora/red" is one of our motorcycles,
 * "helmet/blue" one of `ownObjects.mjs`, and any other name a picture of Fluent Emoji.
 */
export function object(name, x, y, size) {
  const [kind, model, paint] = name.split('/')
  if (kind === 'motor') return place(motorcycle(model ?? 'sora', paint ?? 'red'), [0, 40, 640, 370], x, y, size)
  const drawn = ownObject(kind, model)
  if (drawn) return place(drawn, [0, 0, 64, 64], x, y, size)
  const body = emoji[name]?.body
  if (!body) throw new Error(`No object is called "${name}"`)
  return place(body.replace(/^<g fill="none">(.*)<\/g>$/s, '$1'), [0, 0, 32, 32], x, y, size)
}

const place = (body, box, x, y, size) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="${box.join(' ')}" fill="none">${body}</svg>`
