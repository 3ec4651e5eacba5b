import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { MODELS, motorPicture, PAINTS } from './models'
import { ARTICLES } from './shopCatalogue'

const drawn = new Set(readdirSync(join(__dirname, 'pictures')))
const fileOf = (address: string) => address.split('/').pop() ?? ''

test('every picture that the demo records name has been drawn', () => {
  const named = readdirSync(__dirname)
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && file !== 'addresses.ts')
    .flatMap((file) => [...readFileSync(join(__dirname, file), 'utf8').matchAll(/picture\('([\w-]+)(?:\.\w+)?'\)/g)])
    .map(([, name]) => `${name}.webp`)
  const motorcycles = MODELS.flatMap((model) => PAINTS.map((paint) => fileOf(motorPicture(model, paint))))
  const articles = ARTICLES.flatMap(({ image, views }) => [image, ...views].map((name) => `product-${name}.webp`))
  expect([...named, ...motorcycles, ...articles].filter((file) => !drawn.has(file))).toEqual([])
})
