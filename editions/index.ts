import { rodana } from './rodana'
import { shadeIn } from './shades'
import { tivaro } from './tivaro'
import type { Edition } from './types'

export { API_URL } from './backend'
export { HAS_CLASSIC_HOME } from './home'
export type { Edition, MdConfig } from './types'

export const editions = { rodana, tivaro }

/** The edition that this build is made for; a name that nobody knows gives the full one. */
export const edition: Edition = editions[process.env.EXPO_PUBLIC_EDITION as keyof typeof editions] ?? rodana

/** A shade of the first edition's red, in this edition's own colour. */
export const brand = (shade: string) => shadeIn(edition.mainColor, shade)
