import { isTab } from '@/data/navigation/tabs'

/*
 * What comes from outside (push messages, links, codes, actions made by the server, web pages) may ask for a screen. It
 * gets one only through here.
 */

export interface OutsideTarget {
  name: string
  params?: Record<string, unknown>
}

interface KnownRoute {
  name: string
  internal?: boolean
  ownParams?: string[]
  opens?: string
}

const known = new Map<string, KnownRoute>()

/** The shell tells which routes exist; this room may not look into the features. */
export const setKnownRoutes = (routes: readonly KnownRoute[]) => {
  known.clear()
  for (const route of routes) known.set(route.name, route)
}

/** All screens there are, without their second names. */
export const screenNames = () => [...known.values()].filter(({ opens }) => !opens).map(({ name }) => name)

const LARGEST = 32_768
const DEEPEST = 12
const UNSAFE_KEYS = new Set(['__proto__', 'constructor', 'prototype'])
/** Addresses that run or read something, and every other kind than a web page's. "Data: 3 motor" is only a text. */
const FOREIGN_ADDRESS = new RegExp(
  [
    '(?:javascript|vbscript):',
    'data:(?:[\\w.+-]+/|[;,])',
    '(?:file|blob|intent|content|about):(?:[/#]|blank|srcdoc|http|null)',
    '(?!https?:)[a-z][a-z0-9+.-]*://',
  ]
    .map((kind) => `^${kind}`)
    .join('|'),
  'i',
)

class Refused extends Error {}

const isForeignAddress = (text: string) => {
  // Browsers skip blanks and control characters in front of and inside a scheme.
  const start = [...text.slice(0, 200)].filter((letter) => letter > ' ').join('')
  return FOREIGN_ADDRESS.test(start)
}

const plain = (value: unknown, depth = 0): unknown => {
  if (value === null || typeof value === 'number' || typeof value === 'boolean') return value
  if (typeof value === 'string') {
    if (isForeignAddress(value)) throw new Refused()
    return value
  }
  if (typeof value !== 'object') return undefined
  if (depth > DEEPEST) throw new Refused()
  if (Array.isArray(value)) return value.map((item) => plain(item, depth + 1))
  return Object.fromEntries(
    Object.entries(value).flatMap(([key, item]) => (UNSAFE_KEYS.has(key) ? [] : [[key, plain(item, depth + 1)]])),
  )
}

/** Parameters as plain data, whether they came as JSON text or as an object. Anything else counts as none. */
const plainParams = (given: unknown): Record<string, unknown> | undefined => {
  const text = typeof given === 'string' ? given : (JSON.stringify(given) ?? '')
  if (text.length > LARGEST) throw new Refused()
  let value: unknown
  try {
    value = JSON.parse(text)
  } catch {
    return undefined
  }
  if (!value || typeof value !== 'object' || Array.isArray(value)) return undefined
  return plain(value) as Record<string, unknown>
}

/** Pages draw these as they are: a record in the place of a text would break them. */
const TEXTS = [
  'title',
  'description',
  'msg',
  'content',
  'buttonName',
  'successTitle',
  'custAddress',
  'question',
  'answer',
]

/** The parameters without those that only the app itself may give, and without texts that are none. */
const allowed = (name: string, params?: Record<string, unknown>) => {
  const route = known.get(name)
  // A second name opens nothing more than the first one does.
  const own = (route?.opens ? known.get(route.opens) : route)?.ownParams ?? []
  const isAllowed = ([key, value]: [string, unknown]) =>
    !own.includes(key) && !(TEXTS.includes(key) && value && typeof value === 'object')
  return params && Object.fromEntries(Object.entries(params).filter(isAllowed))
}

const mayOpen = (name: string) => {
  const route = known.get(name)
  return Boolean(route && !route.internal && !(route.opens && known.get(route.opens)?.internal))
}

/**
 * The screen that something outside asks for, with plain data as its parameters; nothing when it may not have it:
 * the route is unknown or opened from inside only, an address is no web address, or there is simply too much of it.
 */
export const outsideTarget = (navigate: unknown, navigateParams?: unknown): OutsideTarget | undefined => {
  if (typeof navigate !== 'string') return undefined
  try {
    const params = plainParams(navigateParams)
    if (isTab(navigate)) return { name: navigate, params }
    if (navigate === 'Dashboard') {
      const { screen, params: inner } = params ?? {}
      return typeof screen === 'string' && isTab(screen)
        ? { name: screen, params: plainParams(inner) }
        : { name: navigate }
    }
    if (!mayOpen(navigate)) return undefined
    // A group of screens may be asked for by one of its screens.
    const isGroup = Boolean(known.get(navigate)?.opens)
    if (isGroup && typeof params?.screen === 'string') {
      return mayOpen(params.screen)
        ? { name: params.screen, params: allowed(params.screen, plainParams(params.params)) }
        : undefined
    }
    return { name: navigate, params: allowed(navigate, params) }
  } catch (error) {
    if (error instanceof Refused || error instanceof TypeError) return undefined
    throw error
  }
}
