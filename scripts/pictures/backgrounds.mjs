import { svg } from './compose.mjs'
import { object } from './objects.mjs'

const gradient = (id, colours, isVertical) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${isVertical ? 0 : 1}" y2="1">${colours
    .map((colour, index) => `<stop offset="${(index / (colours.length - 1)).toFixed(2)}" stop-color="${colour}"/>`)
    .join('')}</linearGradient>`

const rings = (width, height) =>
  `<g fill="none" stroke="#fff" stroke-opacity=".09" stroke-width="${(width / 14).toFixed(0)}"><circle cx="${width * 0.92}" cy="${height * 0.12}" r="${width * 0.2}"/><circle cx="${width * 0.92}" cy="${height * 0.12}" r="${width * 0.36}"/></g>`

const waves = (width, height) =>
  `<path d="M0 ${height * 0.72}C${width * 0.25} ${height * 0.5} ${width * 0.45} ${height * 0.95} ${width * 0.7} ${height * 0.74}S${width} ${height * 0.6} ${width} ${height * 0.6}V${height}H0z" fill="#fff" fill-opacity=".07"/>` +
  `<path d="M0 ${height * 0.86}C${width * 0.3} ${height * 0.66} ${width * 0.5} ${height * 1.02} ${width * 0.78} ${height * 0.84}S${width} ${height * 0.76} ${width} ${height * 0.76}V${height}H0z" fill="#fff" fill-opacity=".07"/>`

const road = (width, height) =>
  `<g stroke="#fff" stroke-opacity=".12" stroke-linecap="round">${[0.2, 0.38, 0.56, 0.74]
    .map(
      (share, index) =>
        `<path d="M${width * (0.08 + index * 0.1)} ${height * share}h${width * 0.42}" stroke-width="${(height / 26).toFixed(0)}" transform="rotate(-18 ${width / 2} ${height / 2})"/>`,
    )
    .join('')}</g>`

const PATTERNS = { rings, waves, road, none: () => '' }

/** Draws a background for headers and cards: a gradient, a pattern, perhaps a curved lower edge or an object. */
export function background(
  width,
  height,
  colours,
  { pattern = 'rings', curve = 0, radius = 0, isVertical = false, extra = '' } = {},
) {
  const shape = curve
    ? `<path id="s" d="M0 0h${width}v${height - curve}Q${width / 2} ${height + curve} 0 ${height - curve}z"/>`
    : `<rect id="s" width="${width}" height="${height}" rx="${radius}"/>`
  return svg(
    width,
    height,
    `<use href="#s" fill="url(#g)"/><g clip-path="url(#c)">${PATTERNS[pattern](width, height)}${extra}</g>`,
    `${shape}${gradient('g', colours, isVertical)}<clipPath id="c"><use href="#s"/></clipPath>`,
  )
}

/** Draws a `background` with an object at its right side. */
export const backgroundWithObject = (width, height, colours, name, options = {}) => {
  const size = options.size ?? height * 0.78
  const { x = width - size - height * 0.08, y = (height - size) / 2 } = options
  return background(width, height, colours, { ...options, extra: object(name, x, y, size) })
}
