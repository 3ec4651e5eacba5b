import { background } from './backgrounds.mjs'
import { svg } from './compose.mjs'
import { object } from './objects.mjs'

// One picture of 300 by 150 each; the piece is 50 wide and fits where its left edge stands at `slot`.
const PUZZLES = [
  { slot: 172, top: 52, colours: ['#ffd9a0', '#f08a4b'], object: 'motor/sora/red' },
  { slot: 118, top: 34, colours: ['#bfe3ff', '#4f8fd8'], object: 'motor/tivo/yellow' },
  { slot: 206, top: 66, colours: ['#cdeccf', '#5fae7d'], object: 'motor/lumo/white' },
  { slot: 143, top: 24, colours: ['#ddd2fa', '#8a70d6'], object: 'motor/ryuto/green' },
]

export const slots = PUZZLES.map(({ slot }) => slot)

const piece = (x, y) => `M${x + 4} ${y + 10}h13a7 7 0 1 1 12 0h13v13a7 7 0 1 0 0 12v13H${x + 4}z`

const scene = ({ colours, object: name }) => {
  const sky = background(300, 150, colours, { pattern: 'waves', isVertical: true })
  const hills =
    '<path d="M0 104c44-34 92-34 136-8s104 14 164-16v70H0z" fill="#fff" fill-opacity=".28"/><circle cx="46" cy="34" r="16" fill="#fff" fill-opacity=".75"/><path d="M0 126h300v24H0z" fill="#23252e" fill-opacity=".28"/><path d="M12 138h40m30 0h40m30 0h40m30 0h40" stroke="#fff" stroke-width="3" stroke-opacity=".8"/>'
  return `${sky.replace(/<\/?svg[^>]*>/g, '')}${hills}${object(name, 82, 2, 150)}`
}

/** Background and piece of each puzzle, in the order of `slots`. */
export const puzzles = PUZZLES.map((puzzle) => {
  const { slot, top } = puzzle
  const hole = piece(slot, top)
  return {
    background: svg(
      300,
      150,
      `${scene(puzzle)}<path d="${hole}" fill="#14161f" fill-opacity=".5" stroke="#fff" stroke-width="1.5"/>`,
    ),
    piece: svg(
      50,
      150,
      `<g clip-path="url(#p)"><g transform="translate(${-slot})">${scene(puzzle)}</g></g><path d="${piece(0, top)}" fill="none" stroke="#fff" stroke-width="2"/>`,
      `<clipPath id="p"><path d="${piece(0, top)}"/></clipPath>`,
    ),
  }
})
