import { svg } from './compose.mjs'
import { object } from './objects.mjs'

const lines = (x, y, widths, colour, thick = 6, gap = 15) =>
  widths
    .map(
      (width, at) =>
        `<rect x="${x}" y="${y + at * gap}" width="${width}" height="${thick}" rx="${thick / 2}" fill="${colour}"/>`,
    )
    .join('')

const marker = (x, y, width, height) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="6" fill="#d0242a" fill-opacity=".08" stroke="#d0242a" stroke-width="3" stroke-dasharray="8 5"/>`

const face = (x, y, scale, shirt) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><rect width="60" height="76" rx="4" fill="#f3f6fb"/><circle cx="30" cy="30" r="14" fill="#e0a37c"/><path d="M16 27a14 14 0 0 1 28 0c-8-4-20-4-28 0z" fill="#3b2a25"/><path d="M6 76c0-18 10-26 24-26s24 8 24 26z" fill="${shirt}"/></g>`

const sheet = (width, height, body) =>
  svg(
    width,
    height,
    `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="14" fill="#fff" stroke="#e5e5e5" stroke-width="2"/>${body}`,
  )

export const idCard = (marked) =>
  sheet(
    310,
    196,
    `<rect x="2" y="2" width="306" height="192" rx="13" fill="#d6e9fb"/><path d="M2 40h306v-25a13 13 0 0 0-13-13H15A13 13 0 0 0 2 15z" fill="#5f9fe0"/>${lines(84, 14, [142], '#fff', 8)}` +
      `${lines(18, 56, [150], '#2f5f95', 9)}${lines(18, 78, [120, 168, 96, 150, 132, 88, 110], '#7ea6cf', 6, 15)}${face(226, 66, 1.05, '#c8202b')}` +
      (marked ? marker(10, 48, 196, 24) : ''),
  )

export const licence = (dateAt) =>
  sheet(
    310,
    196,
    `<path d="M2 44h306V15a13 13 0 0 0-13-13H15A13 13 0 0 0 2 15z" fill="#c8202b"/>${lines(74, 14, [164, 110], '#fff', 7, 14)}${face(18, 60, 1, '#2c4382')}${lines(96, 62, [150, 190, 120, 172, 140], '#aab2c2', 7, 16)}` +
      (dateAt === 'photo'
        ? lines(18, 152, [62], '#444444', 8) + marker(10, 143, 80, 26)
        : lines(96, 152, [110], '#444444', 8) + marker(88, 143, 128, 26)),
  )

const paper = (title) =>
  `<rect x="2" y="2" width="326" height="226" rx="13" fill="#fff6e3"/><path d="M2 42h326V15A13 13 0 0 0 315 2H15A13 13 0 0 0 2 15z" fill="#e9b44a"/>${lines(96, 14, [140], '#fff', 9)}${title}`

/** The registration paper; `mark` names the field that the picture points at. */
export const registration = (mark) =>
  sheet(
    330,
    230,
    paper(
      lines(18, 58, [96, 130, 84, 118, 92, 124, 78], '#cdb98a', 7, 17) +
        lines(176, 58, [120, 92, 132, 104, 86], '#cdb98a', 7, 17) +
        `<rect x="176" y="156" width="92" height="42" rx="6" fill="#2f3340"/>${lines(188, 172, [68], '#fff', 9)}` +
        {
          plate: marker(168, 148, 108, 58),
          frame: marker(10, 119, 142, 24),
          engine: marker(10, 136, 142, 24),
          date: marker(10, 152, 114, 26),
          all: marker(10, 50, 304, 156),
        }[mark],
    ),
  )

/** Where the number stands on the motorcycle itself. */
export const numberOnMotorcycle = (x, y) =>
  sheet(
    330,
    230,
    object('motor/nara/red', 38, -8, 254) +
      `<circle cx="${x}" cy="${y}" r="26" fill="#d0242a" fill-opacity=".1" stroke="#d0242a" stroke-width="4"/><path d="M${x + 19} ${y + 19}l26 26" stroke="#d0242a" stroke-width="8" stroke-linecap="round"/>`,
  )
