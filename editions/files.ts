import { cpSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { edition, editions, inBrand } from '.'

const root = join(__dirname, '..')
const drawn = `editions/drawn/${process.env.EXPO_PUBLIC_EDITION}`

/** Where the edition has a file: its own, if one was drawn for it, or that of the first edition. Both from the root. */
export const ownFile = (file: string) => (existsSync(join(root, drawn, file)) ? `${drawn}/${file}` : file)

/** The folder of what lies beside the web page, and the page itself, in the edition's colours and with its name. */
export function publicFolder(): string {
  if (edition === editions.rodana) return 'public'
  const folder = `.expo/public-${process.env.EXPO_PUBLIC_EDITION}`
  cpSync(join(root, 'public'), join(root, folder), { recursive: true })
  const pictures = join(root, drawn, 'public')
  if (existsSync(pictures)) cpSync(pictures, join(root, folder), { recursive: true })

  const splash = join(root, drawn, 'splash.svg')
  const page = inBrand(readFileSync(join(root, 'public/index.html'), 'utf8'))
    .replace('aria-label="Rodana"', `aria-label="${edition.brandName}"`)
    .replace(/<svg.*<\/svg>/, (first) => (existsSync(splash) ? readFileSync(splash, 'utf8').trim() : first))
  writeFileSync(join(root, folder, 'index.html'), page)
  return folder
}

/** Without a project at Google this placeholder lets the app build and start; its services then stay silent. */
export function googlePlaceholder(): string {
  const file = '.expo/google-services.json'
  const content = readFileSync(join(root, 'editions/google-services.json'), 'utf8')
  mkdirSync(join(root, '.expo'), { recursive: true })
  writeFileSync(join(root, file), content.replace('PACKAGE', edition.ApplicationId))
  return `./${file}`
}
