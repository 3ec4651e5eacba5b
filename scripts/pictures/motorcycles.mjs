import { darker, lighter } from './colours.mjs'
import { PAINTS } from './paints.mjs'

// Side views on 640 by 440, front to the right, wheels on the line y = 392.
const INK = '#23252e'
const RUBBER = '#2b2d37'
const STEEL = '#9aa0ad'
const SEAT = '#30323c'
const GROUND_Y = 392

function wheel(x, radius, { width = 15, spokes = 5, rim = '#c9ccd6', wire = false } = {}) {
  const y = GROUND_Y - radius
  const inner = radius - width
  const angles = Array.from({ length: wire ? 18 : spokes }, (_, index) => (360 / (wire ? 18 : spokes)) * index + 12)
  const arms = angles
    .map((angle) =>
      wire
        ? `<path d="M${x} ${y}v${-inner}" stroke="#b7bbc6" stroke-width="1.6" transform="rotate(${angle} ${x} ${y})"/>`
        : `<path d="M${x - 5} ${y}l2.5 ${-inner}h5l2.5 ${inner}z" fill="${rim}" transform="rotate(${angle} ${x} ${y})"/>`,
    )
    .join('')
  return (
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="${RUBBER}"/>` +
    `<circle cx="${x}" cy="${y}" r="${radius - 4}" fill="none" stroke="#3c3f4b" stroke-width="2"/>` +
    `<circle cx="${x}" cy="${y}" r="${inner}" fill="#dfe1e8"/><circle cx="${x}" cy="${y}" r="${inner - 4}" fill="#4b4e5a"/>` +
    arms +
    `<circle cx="${x}" cy="${y}" r="${inner * 0.55}" fill="none" stroke="${STEEL}" stroke-width="4"/>` +
    `<circle cx="${x}" cy="${y}" r="9" fill="#6d717e"/><circle cx="${x}" cy="${y}" r="4" fill="#c9ccd6"/>`
  )
}

const fork = (x1, y1, x2, y2, width = 13) =>
  `<path d="M${x1} ${y1}L${x2} ${y2}" stroke="#545865" stroke-width="${width}" stroke-linecap="round"/>` +
  `<path d="M${x1 - 2} ${y1}L${x2 - 2} ${y2}" stroke="#8f95a3" stroke-width="${width / 4}" stroke-linecap="round"/>`

const exhaust = (x, y, length, tilt = -9) =>
  `<g transform="rotate(${tilt} ${x} ${y})"><rect x="${x}" y="${y}" width="${length}" height="26" rx="13" fill="#3d404b"/>` +
  `<rect x="${x + 12}" y="${y + 5}" width="${length - 40}" height="6" rx="3" fill="#6a6e7b"/><rect x="${x}" y="${y + 6}" width="10" height="14" rx="4" fill="#1d1f26"/></g>`

const mirror = (x, y) =>
  `<path d="M${x} ${y}l-14 -34" stroke="${INK}" stroke-width="5" stroke-linecap="round"/><ellipse cx="${x - 18}" cy="${y - 42}" rx="17" ry="10" transform="rotate(-18 ${x - 18} ${y - 42})" fill="${INK}"/>`

const grip = (x, y, length = 52, tilt = 14) =>
  `<g transform="rotate(${tilt} ${x} ${y})"><rect x="${x - length}" y="${y - 7}" width="${length}" height="14" rx="7" fill="${INK}"/></g>`

const models = {
  // Step-through scooter
  sora: (c) =>
    wheel(142, 58) +
    exhaust(70, 330, 150) +
    `<path d="M170 300h130l26 26-6 22H196c-22 0-34-16-26-48z" fill="#41444f"/><circle cx="226" cy="326" r="20" fill="#565a67"/>` +
    fork(462, 196, 498, 334) +
    wheel(498, 58) +
    `<path d="M438 290c16-30 54-40 86-26 18 8 30 22 34 40l-22 2c-22-26-58-30-88-8z" fill="${c.main}"/>` +
    `<path d="M262 300h220c-2 36-28 60-66 62l-94 4c-34 0-56-24-60-66z" fill="${c.dark}"/>` +
    `<path d="M72 232c6-26 34-40 78-42l176 0c22 6 34 28 40 58 4 20 12 32 28 34l30 0c10-34 4-86 14-132 4-14 30-18 40-4 12 20 14 66 6 108-8 46-30 74-70 76l-92 4c-20 0-34-6-44-20-28-38-66-56-112-54-40 2-88 0-94-28z" fill="${c.main}"/>` +
    `<path d="M84 224c10-14 36-22 72-22h150c-30 26-84 34-134 32-40-2-74-2-88-10z" fill="${c.light}" opacity=".55"/>` +
    `<path d="M340 282h82l-4 16h-66z" fill="${INK}" opacity=".75"/>` +
    `<path d="M112 190c2-16 18-24 42-24h96c18 0 24 8 42 8h34c14 0 20 8 18 18-80 8-150 8-232-2z" fill="${SEAT}"/><path d="M128 180c10-8 24-8 40-8h70" stroke="#4b4e5b" stroke-width="4" stroke-linecap="round" fill="none"/>` +
    `<path d="M62 214l34-16-6 24-26 10z" fill="#ff5a4f"/>` +
    mirror(440, 116) +
    `<path d="M428 156c-4-26 8-42 30-42 22 2 36 14 42 34l-10 16z" fill="${c.main}"/><path d="M476 128c16 2 26 12 30 26l-16 10c-14-8-18-22-14-36z" fill="#fff3c9"/>` +
    grip(446, 126),

  // Long scooter with windscreen
  arka: (c) =>
    wheel(142, 60, { width: 20 }) +
    exhaust(66, 322, 168, -12) +
    `<path d="M166 300h160l20 24-6 24H190c-20 0-32-18-24-48z" fill="#41444f"/>` +
    fork(478, 210, 510, 332, 15) +
    wheel(510, 60, { width: 20 }) +
    `<path d="M446 296c14-34 50-48 84-36 22 8 36 24 40 42l-22 2c-22-24-56-28-84-6z" fill="${INK}"/>` +
    `<path d="M446 92c22 12 44 44 52 84l-34 12c-14-30-24-64-18-96z" fill="#b9d3ea" opacity=".65"/>` +
    `<path d="M46 206c20-20 50-26 96-24l190 6c20 4 36 24 46 50 6 14 18 18 34 14 16-38 10-70 34-100 12-12 34-8 48 6 24 26 40 58 40 92 0 18-12 24-26 26-18 46-48 74-94 76l-94 4c-30 0-44-12-62-38-24-34-62-46-110-44-44 2-96-16-102-68z" fill="${c.main}"/>` +
    `<path d="M258 318c18 26 34 38 62 38l94-4c46-2 76-30 94-76-8 54-38 92-90 96l-86 4c-36 0-60-20-74-58z" fill="${INK}"/>` +
    `<path d="M60 204c24-12 56-12 92-10l150 4c-16 22-60 30-110 28-60-4-112-2-132-22z" fill="${c.light}" opacity=".5"/>` +
    `<path d="M300 250c40-6 72 24 130 12" stroke="${c.dark}" stroke-width="9" fill="none" stroke-linecap="round"/>` +
    `<path d="M96 184c4-22 26-30 60-30l70 2c14 0 22 14 40 16l58 4c16 2 20 10 16 20-90 6-160 2-244-12z" fill="${SEAT}"/><path d="M116 172c16-8 60-8 104-6" stroke="#4b4e5b" stroke-width="4" stroke-linecap="round" fill="none"/>` +
    `<path d="M40 208l42-16-10 26-28 8z" fill="#ff5a4f"/>` +
    mirror(430, 134) +
    `<path d="M494 176c24 10 40 34 44 62l-30 6c-18-18-24-44-14-68z" fill="#fff6d8"/><path d="M500 186c16 10 28 28 32 48" stroke="#ffd25e" stroke-width="5" fill="none" stroke-linecap="round"/>` +
    grip(448, 148, 58),

  // Retro scooter
  lumo: (c) =>
    wheel(142, 54, { width: 16, spokes: 6 }) +
    exhaust(76, 338, 130, -4) +
    `<path d="M176 318h120l16 30H200c-18 0-28-12-24-30z" fill="#41444f"/>` +
    fork(470, 190, 500, 338) +
    wheel(500, 54, { width: 16, spokes: 6 }) +
    `<path d="M434 312c2-44 38-66 74-60 32 6 50 30 52 62-22 4-34-10-60-10-28 0-42 14-66 8z" fill="${c.main}"/><path d="M446 300c8-26 32-40 58-36" stroke="${c.light}" stroke-width="6" stroke-linecap="round" fill="none"/>` +
    `<path d="M58 280c-2-60 40-92 116-92h98c40 0 66 30 72 74 2 20 10 34 30 34h38c14-34 12-92 18-138 4-18 38-20 46 0 10 40 12 112-8 150-10 22-30 30-56 30H262c-8-46-50-74-100-70-44 4-60 34-82 36-14 0-22-10-22-24z" fill="${c.main}"/>` +
    `<path d="M84 262c8-34 40-52 92-54h66c20 2 36 14 44 34" stroke="${c.light}" stroke-width="8" stroke-linecap="round" fill="none"/>` +
    `<path d="M262 338h150c26 0 46-8 56-30l6-14c2 40-22 62-62 62H272z" fill="${c.dark}"/>` +
    `<path d="M330 296h92" stroke="${c.dark}" stroke-width="8" stroke-linecap="round"/>` +
    `<path d="M104 188c0-18 18-26 44-26h128c22 0 34 8 34 26z" fill="#7a4a2f"/><path d="M122 176c14-6 60-6 140-6" stroke="#a06a48" stroke-width="4" stroke-linecap="round" fill="none"/>` +
    `<path d="M52 244l26-16v30l-24 8z" fill="#ff5a4f"/>` +
    mirror(444, 114) +
    `<path d="M432 152c-4-28 12-44 38-44 20 0 30 14 30 30 0 18-10 28-24 28z" fill="${c.main}"/><circle cx="496" cy="138" r="20" fill="${STEEL}"/><circle cx="498" cy="138" r="15" fill="#fff3c9"/>` +
    grip(452, 122),

  // Underbone
  nara: (c) =>
    wheel(128, 66, { width: 13, wire: true }) +
    exhaust(64, 336, 190, -3) +
    `<path d="M242 286h86l22 26-14 34h-86c-18 0-24-18-8-60z" fill="#4a4d59"/><circle cx="290" cy="320" r="22" fill="#656977"/><path d="M326 300l34-14 8 34-34 10z" fill="#5b5f6c"/>` +
    `<path d="M128 326L250 306" stroke="#545865" stroke-width="14" stroke-linecap="round"/><path d="M150 306L190 224" stroke="#8f95a3" stroke-width="9" stroke-linecap="round"/>` +
    fork(464, 176, 512, 326) +
    wheel(512, 66, { width: 13, wire: true }) +
    `<path d="M442 280c22-34 64-44 100-26 22 10 34 28 38 46l-20 2c-28-28-68-32-104-8z" fill="${c.main}"/>` +
    `<path d="M54 216c20-22 56-28 100-28h130c30 4 44 28 66 46 16 14 30 14 40 0 22-32 24-68 42-96 12-14 34-8 38 10 8 50 2 112-26 150l-40 22c-12-16-34-26-64-30-34-4-60-18-90-34-44-24-96-14-144-16-34 0-52-10-52-24z" fill="${c.main}"/>` +
    `<path d="M70 212c22-14 54-16 88-16h116c-20 20-58 22-104 22-46 0-82 2-100-6z" fill="${c.light}" opacity=".5"/>` +
    `<path d="M396 246c24-30 28-66 44-98 14 40 8 96-16 136l-16 8c-14-10-20-26-12-46z" fill="${c.light}" opacity=".6"/>` +
    `<path d="M98 188c4-16 22-22 50-22h110c18 0 30 6 40 22z" fill="${SEAT}"/><path d="M118 177c14-5 60-6 116-5" stroke="#4b4e5b" stroke-width="4" stroke-linecap="round" fill="none"/>` +
    `<path d="M46 222l36-18-6 24-26 8z" fill="#ff5a4f"/>` +
    mirror(440, 112) +
    `<path d="M426 148c-2-24 12-38 34-38 22 2 36 16 42 34l-12 18z" fill="${c.main}"/><path d="M478 126c16 4 24 14 28 28l-16 8c-12-8-16-20-12-36z" fill="#fff3c9"/>` +
    grip(446, 122),

  // Full fairing
  ryuto: (c) =>
    wheel(132, 68, { width: 19, spokes: 5 }) +
    `<path d="M132 324L278 300" stroke="#3d404b" stroke-width="18" stroke-linecap="round"/>` +
    `<path d="M222 236h140l24 60-30 52H250c-24 0-36-30-28-112z" fill="#3a3d48"/>` +
    exhaust(112, 318, 140, -16) +
    fork(452, 176, 508, 324, 16) +
    wheel(508, 68, { width: 19, spokes: 5 }) +
    `<path d="M446 272c22-30 62-38 96-20 18 10 30 26 34 42l-22 0c-26-24-64-26-96-4z" fill="${c.main}"/>` +
    `<path d="M414 122c34 4 70 22 94 52l-84 2c-12-16-16-34-10-54z" fill="#9fc3e0" opacity=".75"/>` +
    `<path d="M36 150l120 24 70 4c12-30 44-46 92-44 44 2 72 12 96 30l104 0c16 10 22 26 16 42l-40 24c0 50-42 118-104 122l-120 0c-20-2-30-18-24-40l22-58c-40 4-78-8-104-32l-112-48z" fill="${c.main}"/>` +
    `<path d="M270 352c-20-2-30-18-24-40l10-26c60 30 130 18 182-56 4 50-40 118-102 122z" fill="${c.dark}"/>` +
    `<path d="M236 176c14-20 42-30 78-30 40 2 66 12 84 26-44 20-110 22-162 4z" fill="${c.light}" opacity=".5"/>` +
    `<path d="M300 252c50 14 100-4 136-44" stroke="#ffffff" stroke-width="9" fill="none" stroke-linecap="round" opacity=".85"/>` +
    `<path d="M96 162c30-8 60-2 86 8l46 8c-8 20-34 28-62 22-26-4-50-22-70-38z" fill="${SEAT}"/>` +
    `<path d="M34 148l42 10-8 14-30-8z" fill="#ff5a4f"/>` +
    `<path d="M462 180l52-6c10 8 14 18 12 30l-32 4c-16-4-28-14-32-28z" fill="#fff6d8"/>` +
    grip(420, 164, 46, 8),

  // Naked street motorcycle
  tivo: (c) =>
    wheel(130, 68, { width: 17, spokes: 5 }) +
    `<path d="M130 324L270 300" stroke="#3d404b" stroke-width="16" stroke-linecap="round"/>` +
    `<path d="M236 238h120l20 30-8 78H256c-22 0-32-22-20-108z" fill="#454854"/><g stroke="#6a6e7b" stroke-width="5" stroke-linecap="round"><path d="M322 250h40M320 264h44M318 278h46"/></g><circle cx="284" cy="316" r="24" fill="#626674"/>` +
    exhaust(100, 322, 150, -14) +
    `<path d="M230 214l40 90M420 176L356 282" stroke="${c.dark}" stroke-width="12" stroke-linecap="round"/>` +
    fork(450, 156, 510, 324, 16) +
    wheel(510, 68, { width: 17, spokes: 5 }) +
    `<path d="M450 270c22-26 58-34 90-18 18 8 30 24 34 40l-20 0c-26-22-60-24-92-4z" fill="${INK}"/>` +
    `<path d="M50 160l110 24 76 4c12-40 44-58 96-54 44 4 74 18 92 36l14 30-46 44c-40 4-76-6-102-26l-88 6c-48 2-92-10-116-34z" fill="${c.main}"/>` +
    `<path d="M250 180c14-20 42-30 80-26 32 4 56 12 70 24-44 18-100 18-150 2z" fill="${c.light}" opacity=".55"/>` +
    `<path d="M290 218c30 18 62 24 100 22l44-42-2-8c-44 28-92 36-142 28z" fill="${c.dark}"/>` +
    `<path d="M92 166c40-10 80-4 112 4l40 8c-14 22-46 28-80 24-30-4-56-20-72-36z" fill="${SEAT}"/>` +
    `<path d="M44 158l40 8-6 14-30-6z" fill="#ff5a4f"/>` +
    mirror(424, 124) +
    `<path d="M430 136L452 160" stroke="#545865" stroke-width="9" stroke-linecap="round"/>` +
    `<path d="M440 148c20-14 46-10 58 8 6 20-2 36-20 44-22 0-38-22-38-52z" fill="${INK}"/><path d="M470 150c14 0 24 6 28 16 2 12-4 22-14 28-12-8-18-26-14-44z" fill="#fff3c9"/>` +
    grip(436, 132, 54, 10),

  // Trail motorcycle
  gana: (c) =>
    wheel(126, 76, { width: 20, wire: true }) +
    `<path d="M126 316L268 284" stroke="#3d404b" stroke-width="15" stroke-linecap="round"/>` +
    `<path d="M238 226h110l22 30-16 80H262c-22 0-36-24-24-110z" fill="#454854"/><g stroke="#6a6e7b" stroke-width="5" stroke-linecap="round"><path d="M312 238h44M310 252h46M308 266h46"/></g>` +
    exhaust(84, 232, 150, -12) +
    fork(446, 140, 516, 316, 17) +
    wheel(516, 76, { width: 20, wire: true }) +
    `<path d="M430 196c44-18 104-10 150 24-48-6-96-4-138 12z" fill="${c.main}"/>` +
    `<path d="M42 156l120 20 84-4c14-26 50-40 92-34 36 4 64 18 82 34l8 22c-12 36-40 60-70 64-30 0-58-12-74-34l-120-14c-46-4-92-22-122-54z" fill="${c.main}"/>` +
    `<path d="M284 224c20 26 44 34 74 34 30-4 56-26 70-60-44 26-92 32-144 26z" fill="${c.dark}"/><path d="M70 164l96 18 90-4" stroke="${c.light}" stroke-width="7" stroke-linecap="round" fill="none" opacity=".7"/>` +
    `<path d="M90 160c50-12 110-12 170-16l58 0c-8 22-40 30-84 32-52 4-104 2-144-16z" fill="${SEAT}"/>` +
    `<path d="M38 152l34 8-4 12-26-6z" fill="#ff5a4f"/>` +
    `<path d="M432 120L448 156" stroke="#545865" stroke-width="9" stroke-linecap="round"/>` +
    mirror(428, 116) +
    `<path d="M446 112c24 0 44 14 52 38l-14 34-40 0c-8-22-8-48 2-72z" fill="${c.main}"/><path d="M470 136c14 2 22 10 24 20l-8 20-20-2z" fill="#fff3c9"/>` +
    grip(440, 122, 58, 6),

  // Electric scooter
  elva: (c) =>
    wheel(146, 56, { width: 15, spokes: 3, rim: c.light }) +
    `<path d="M146 336L262 320" stroke="#545865" stroke-width="16" stroke-linecap="round"/>` +
    fork(468, 190, 498, 336) +
    wheel(498, 56, { width: 15, spokes: 3, rim: c.light }) +
    `<path d="M438 296c16-32 54-42 86-28 18 8 28 22 32 38l-20 2c-24-24-58-28-88-6z" fill="${c.main}"/>` +
    `<path d="M70 250c0-40 22-58 66-60l180-2c24 0 36 14 36 38l-4 50c0 16 10 22 24 22h44c10-46 10-96 18-142 4-14 34-16 42 0 10 54 8 116-14 158-10 20-26 26-48 26H246c0-46-36-80-92-80-48 0-84 16-84-10z" fill="${c.main}"/>` +
    `<path d="M246 340h168c22 0 38-6 48-26l8-18c0 38-20 60-54 60H252z" fill="${INK}"/>` +
    `<path d="M90 238c2-22 18-32 48-32h168" stroke="${c.light}" stroke-width="8" stroke-linecap="round" fill="none"/>` +
    `<path d="M300 222l-26 40h20l-8 32 32-44h-22l10-28z" fill="#ffffff"/>` +
    `<path d="M108 188c2-16 18-22 42-22h146c18 0 28 8 28 22z" fill="${SEAT}"/>` +
    `<rect x="66" y="226" width="12" height="34" rx="6" fill="#ff5a4f"/>` +
    mirror(444, 116) +
    `<path d="M432 152c-4-28 10-42 34-42 22 2 34 16 38 34l-10 20z" fill="${c.main}"/><path d="M484 122c10 6 16 16 18 30" stroke="#e9fbff" stroke-width="9" stroke-linecap="round" fill="none"/>` +
    grip(450, 124),
}

export const MODELS = Object.keys(models)

/** A motorcycle as the content of an SVG of 640 by 440. */
export function motorcycle(model, paint) {
  const main = PAINTS[paint]
  const c = { main, light: lighter(main, 0.45), dark: darker(main, 0.35) }
  return `<ellipse cx="320" cy="394" rx="262" ry="12" fill="#14161f" opacity=".10"/>${models[model](c)}`
}
