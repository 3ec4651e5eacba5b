import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { iconNames, loadThings } from '@/ui/icons'
import { imageList } from '@/ui/pictures'

const SRC = join(__dirname, '..')

function sources(folder: string): string[] {
  return readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (statSync(path).isDirectory()) return sources(path)
    return /\.tsx?$/.test(name) && !/\.test\./.test(name) ? [path] : []
  })
}

const used = (tag: string) =>
  sources(SRC).flatMap((path) =>
    [...readFileSync(path, 'utf8').matchAll(new RegExp(`<${tag}\\b[^>]*?\\bname="([^"]+)"`, 'gs'))].map(
      ([, name]) => `${name} in ${path.slice(SRC.length + 1)}`,
    ),
  )

// An unknown name draws nothing at all, which nobody notices until a user does.
test.each([
  ['SvgIcon', iconNames],
  ['Img', () => Object.keys(imageList)],
  ['SourceImg', () => Object.keys(imageList)],
])('every name that a %s is given has a drawing', async (tag, names) => {
  await loadThings()
  const known = new Set(names())
  expect(used(tag).filter((use) => !known.has(use.split(' ')[0] ?? ''))).toEqual([])
})

test('every picture of the list lies beside the page', () => {
  const files = new Set(readdirSync(join(SRC, '../public/pictures')))
  expect(Object.keys(imageList).filter((name) => !files.has(`${name}.svg`))).toEqual([])
})
