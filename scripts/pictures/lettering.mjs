import { readFileSync } from 'node:fs'

// Outlines of Montserrat at size 100: a picture file can't use the page's fonts.
const faces = JSON.parse(readFileSync(new URL('letters.json', import.meta.url), 'utf8'))

const widthOf = (text, face, letterSpacing) =>
  [...text].reduce((width, letter) => width + faces[face][letter][0] + letterSpacing, -letterSpacing)

/** Text as outlines, with its baseline at `y`. */
export function lettering(
  text,
  { x = 0, y = 0, size = 16, face = 'upright', fill = '#fff', anchor = 'start', tracking: letterSpacing = 0 },
) {
  const scale = size / 100
  const width = widthOf(text, face, letterSpacing) * scale
  const start = anchor === 'middle' ? x - width / 2 : anchor === 'end' ? x - width : x
  let offset = 0
  const letters = [...text].map((letter) => {
    const [advance, path] = faces[face][letter]
    const drawn = path ? `<path transform="translate(${offset.toFixed(1)})" d="${path}"/>` : ''
    offset += advance + letterSpacing
    return drawn
  })
  return `<g transform="translate(${start.toFixed(1)} ${y}) scale(${scale})" fill="${fill}">${letters.join('')}</g>`
}

export const letteringWidth = (text, { size = 16, face = 'upright', tracking: letterSpacing = 0 }) =>
  (widthOf(text, face, letterSpacing) * size) / 100
