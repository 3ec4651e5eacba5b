import { edition } from '@editions'
import { picture } from './addresses'
import { text } from './checks'
import { refuse } from './define'
import { hints } from './hints'
import { part, state } from './state'

/** The label on genuine oil and spare parts. Who checks the same one too often is told so: it may have been copied. */
export interface Label {
  hash: string
  product: (typeof PRODUCTS)[number]
  scans: number
}

declare module './state' {
  interface State {
    labels: Label[]
  }
}

const MAX_SCANS = 5
const ADDRESS = `https://${edition.labelLinkPrefix}`

const PRODUCTS = [
  {
    name: 'VTK Oil Matic 10W-30 0,8 L',
    image: 'product-oil-red',
    description: 'Oli mesin resmi untuk motor matic Velmo, menjaga mesin tetap dingin di kemacetan.',
    spec: 'SAE 10W-30, API SL, JASO MB, isi 0,8 liter',
  },
  {
    name: 'Filter Udara Sora 125',
    image: 'product-filter-red',
    description: 'Saringan udara asli untuk Sora 125, diganti setiap 16.000 km.',
    spec: 'Tipe viscous, untuk Sora 125 tahun 2016 ke atas',
  },
  {
    name: 'Kampas Rem Depan Arka 160',
    image: 'product-brake',
    description: 'Kampas rem cakram asli dengan daya cengkeram yang tetap di jalan basah.',
    spec: 'Untuk Arka 160 CBS dan ABS',
  },
]

const label = (hash: string, product: number, scans = 0): Label => ({
  hash,
  product: PRODUCTS[product] as Label['product'],
  scans,
})

part('labels', () => [label('8KQ2MX7P', 0), label('3TR9VB5N', 1, 1), label('6HW4CZ1D', 2, MAX_SCANS)])

const address = ({ hash }: Label) => ADDRESS + hash

export const readLabel = (code: unknown) => state.labels.find((known) => address(known) === text(code, 100))

/** Counts the check and tells what the label belongs to. */
export function checkLabel(known: Label) {
  if (known.scans >= MAX_SCANS)
    throw refuse('QR Code sudah mencapai batas scan', { error_code: 'MAX', data: { type: 'oil-scan' } })
  known.scans += 1
  const { hash, product, scans } = known
  return {
    product_name: product.name,
    product_image: picture(product.image),
    product_description: product.description,
    product_spec: product.spec,
    product_disclaimer:
      'Beli hanya di Torve dan dealer resmi. Laporkan label yang sudah discan sebelum kemasan dibuka.',
    scan_count: scans,
    serial_number: `SN-${hash}`,
    url: address(known),
  }
}

hints('Labels on oil and spare parts', () =>
  state.labels.map((known) => ({
    value: known.hash,
    about: `${known.product.name} · scanned ${known.scans} of ${MAX_SCANS} times`,
    code: address(known),
  })),
)
