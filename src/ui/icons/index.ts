import { brands } from './brands'
import { controls } from './controls'
import type { IconDrawing } from './drawing'

/** Each is made when it is drawn: hundreds of outlines would else be read before the first page. */
const icons = new Map<string, () => IconDrawing>(Object.entries({ ...controls, ...brands }))

/** The sign-in pages do with signs and brands; the drawings of things come with the first feature behind them. */
export async function loadThings() {
  const { things } = await import('./things')
  for (const [name, drawing] of Object.entries(things)) icons.set(name, drawing)
}

export const findIcon = (name: string | undefined) => (name ? icons.get(name)?.() : undefined)
export const iconNames = () => [...icons.keys()]
