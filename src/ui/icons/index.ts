import { brands } from './brands'
import { controls } from './controls'
import type { IconDrawing } from './drawing'
import { things } from './things'

const drawings = { ...controls, ...things, ...brands }

export type IconName = keyof typeof drawings

const icons = new Map<string, IconDrawing>(Object.entries(drawings))

export const findIcon = (name: string | undefined) => (name ? icons.get(name) : undefined)
export const iconNames = () => [...icons.keys()]
