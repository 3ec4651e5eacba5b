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

/** Some dealers' apps have what no switch tells of: Tivaro's follows its motorcycles by the hour, and keeps the older events. */
export const isOfTivaro = ({ MDCode }: Edition) => MDCode === 'QVM'

/** A shade of the first edition's red, in this edition's own colour. */
export const brand = (shade: string) => shadeIn(edition.mainColor, shade)

/** What drawings and web pages have of that red, and the orange that it runs into. What is red by itself has another: motorcycles, a cross. */
const SHADES =
  /(#|%23)(c12127|d0242a|e2661f|9b0417|cd4045|b0262b|8a0a14|7b0d14|5d0710|f3d9da|f7dfe0|f8c7cd|ffc2c4|fde7e9|fdeeee|fdf1f1|fff3f3|fff5f5|fff6f6)\b/g

/** A drawing or web page of the first edition, in this edition's colour. */
export const inBrand = (drawn: string) => drawn.replace(SHADES, (_, sign, shade) => sign + brand(`#${shade}`).slice(1))
