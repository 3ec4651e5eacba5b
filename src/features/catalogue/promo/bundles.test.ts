import { buildConfig } from '@/device/system/build'
import { calculateStockTakenPercentage, createItemDescription, resolveImageUrl } from './bundles'

const { promoPicturesUrl: pictures, uploadHost } = buildConfig

it.each([
  ['', 'bundle', ''],
  ['a.png', 'bundle', `${pictures}/img-bundling/a.png`],
  [' https://cdn.example/x/a.png ', 'detail', 'https://cdn.example/x/a.png'],
  [`https://${uploadHost}/2026/b.jpg`, 'dashboard', `${pictures}/img-banner/b.jpg`],
  ['http://localhost:9000/up/c.jpg', 'catalog_detail', `${pictures}/mg-detail-widget/c.jpg`],
] as const)('finds the picture of %j as %s', (url, use, address) => expect(resolveImageUrl(url, use)).toBe(address))

it.each([
  [0, 5, 100],
  [undefined, 5, 100],
  ['10', '3', 30],
  [10, 15, 100],
  [10, -2, 0],
  [3, 1, 33],
])('of %s pieces %s are taken: %s%%', (stock, taken, percent) =>
  expect(calculateStockTakenPercentage(stock, taken)).toBe(percent),
)

it('names the first bonus and counts the others', () => {
  const bonus = (name: string) => ({ id: name, name })
  const about = (...names: string[]) => createItemDescription({ bundle_items: names.map(bonus) })
  expect([about(), about('Helm'), about('Helm', 'Jaket', 'Tas')]).toEqual(['', '+ Helm', '+ Helm dan 2 hadiah lainnya'])
})
