import { createContext, use } from 'react'
import { StyleSheet, type TextStyle } from 'react-native'
import { type KitName, KitTheme, type LookTable } from './KitTheme'

type Inside = Partial<Record<string, LookTable[]>>

interface Look {
  style: TextStyle
  /** What the component says about the look of the kit components drawn inside it. */
  inside: Inside
}

/** What the nearest kit component around says about those inside it. */
export const Enclosing = createContext<Inside>({})

/** Texts within a text take its look over, as spans do, and state only what differs. */
export const INSIDE_TEXT: Inside = { Text: [] }

const isVariant = (key: string) => key.startsWith('.')
const isChild = (key: string) => /^[A-Z]/.test(key)

/** Layers, each over the one before: own base, the surrounding component's word, the flags. */
export function resolveLook(name: KitName, flags: ReadonlySet<string>, enclosing: LookTable[] = []): Look {
  const style: Record<string, unknown> = {}
  const inside: Inside = {}

  const lay = (table: LookTable) => {
    for (const [key, value] of Object.entries(table)) {
      if (isVariant(key)) continue
      if (isChild(key)) inside[key] = [...(inside[key] ?? []), value as LookTable]
      else style[key] = value
    }
  }
  const laySelected = (table: LookTable) => {
    for (const [key, value] of Object.entries(table)) {
      if (!isVariant(key) || !flags.has(key.slice(1))) continue
      lay(value as LookTable)
      laySelected(value as LookTable)
    }
  }

  const own = KitTheme[name]
  if (enclosing !== INSIDE_TEXT.Text) lay(own)
  enclosing.forEach(lay)
  enclosing.forEach(laySelected)
  laySelected(own)
  return { style, inside }
}

/** Room for the accents of the face, and an even rhythm where a text runs over several lines. */
export const lineHeightOf = (fontSize: number) => Math.round(fontSize * (fontSize > 16 ? 1.35 : 1.5))

const sheets = new Map<string, object>()

/** A look that is worked out but takes few values, as a sheet: the platform applies it quicker than loose properties. */
export function sheetOf<Style extends object>(look: Style): Style {
  const key = JSON.stringify(look)
  const known = sheets.get(key) ?? StyleSheet.create({ look }).look
  sheets.set(key, known)
  return known as Style
}

// Looks are few and components many: each combination of flags is put together once.
const looks = new WeakMap<LookTable[], Map<string, Look>>()
const ANYWHERE: LookTable[] = []

function lookOf(name: KitName, flags: string[], enclosing: LookTable[]) {
  let known = looks.get(enclosing)
  if (!known) {
    known = new Map()
    looks.set(enclosing, known)
  }
  const key = `${name} ${flags.join(' ')}`
  let look = known.get(key)
  if (!look) {
    const { style, inside } = resolveLook(name, new Set(flags), enclosing)
    if (name === 'Text' && style.fontSize) style.lineHeight ??= lineHeightOf(style.fontSize)
    look = { style: sheetOf(style), inside }
    known.set(key, look)
  }
  return look
}

/** Parts a component's props into the look that its flags select and everything else. */
export function useLook<Props extends object>(name: KitName, props: Props): Look & { rest: Props } {
  const enclosing = use(Enclosing)[name] ?? ANYWHERE
  const flags: string[] = []
  const rest: Record<string, unknown> = {}
  for (const [key, value] of Object.entries(props)) {
    if (value === true) flags.push(key)
    // Some flags bear the name of a style property, which the platform would take for one.
    if (!(`.${key}` in KitTheme[name])) rest[key] = value
  }
  const { style, inside } = lookOf(name, flags, enclosing)
  return { style, inside, rest: rest as Props }
}
