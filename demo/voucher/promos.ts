import type { PromoQuestion, VoucherRecord } from '@/data/records/voucher'
import type { VoucherType } from '@/helpers/enums'
import { picture } from '../server/addresses'
import { isOn, text } from '../server/checks'
import { dayIn, weekday } from '../world/days'
import { termsOf } from './deals'

/** A promo for everybody's orders of one kind. */
interface Promo {
  serves: VoucherType
  name: string
  image: string
  /** Rupiah off. */
  price: number
  code: string
  /** Found by its code only. */
  hidden?: boolean
  /** The least cost of the service. */
  least?: string
  /** Why this order can't have it; empty when it can. */
  against?: (order: PromoQuestion) => string
}

const isWeekend = (day: unknown) => weekday(text(day) || dayIn()) >= 5

const PROMOS: Promo[] = [
  {
    serves: 'H2',
    name: 'Potongan Servis Rp 20.000',
    image: 'promo-service',
    price: 20_000,
    code: 'SERVIS20',
    least: 'Min. Biaya Servis Rp 150.000',
  },
  {
    serves: 'H2',
    name: 'Gratis Cuci Motor Setelah Servis',
    image: 'promo-wash',
    price: 15_000,
    code: 'CUCIGRATIS',
  },
  {
    serves: 'H2',
    name: 'Diskon Servis Akhir Pekan',
    image: 'banner-service',
    price: 35_000,
    code: 'AKHIRPEKAN',
    against: ({ book_date }) => (isWeekend(book_date) ? '' : 'Hanya untuk booking hari Sabtu dan Minggu'),
  },
  {
    serves: 'H2',
    name: 'Potongan Oli Mesin Rp 30.000',
    image: 'promo-oil',
    price: 30_000,
    code: 'OLIHEMAT',
    hidden: true,
  },
  { serves: 'H3', name: 'Potongan Belanja Rp 20.000', image: 'promo-shopping', price: 20_000, code: 'BELANJA20' },
  { serves: 'H3', name: 'Potongan Suku Cadang Rp 75.000', image: 'promo-parts', price: 75_000, code: 'PARTS75' },
  {
    serves: 'H3',
    name: 'Potongan Belanja Rp 100.000',
    image: 'promo-helmet',
    price: 100_000,
    code: 'HELMBARU',
    hidden: true,
  },
  { serves: 'H1', name: 'Potongan Motor Baru Rp 300.000', image: 'promo-motor', price: 300_000, code: 'MOTOR300' },
  {
    serves: 'H1',
    name: 'Potongan Motor Baru Rp 250.000',
    image: 'promo-new-motor',
    price: 250_000,
    code: 'JAKETBARU',
    hidden: true,
  },
]

/** Found by their codes only. */
export const HIDDEN_PROMOS = PROMOS.filter(({ hidden }) => hidden)

const record = (promo: Promo, order: PromoQuestion): VoucherRecord => {
  const dear = order.max_price && promo.price > Number(order.max_price) ? 'Total belanja belum mencukupi' : ''
  const reason = promo.against?.(order) || dear
  return {
    id: 8001 + PROMOS.indexOf(promo),
    name: promo.name,
    image: picture(promo.image),
    logo: picture(promo.serves === 'H2' ? 'logo-torve' : 'logo-velmo'),
    detail: termsOf(...(promo.least ? [`${promo.least}.`] : [])),
    expiry_date: dayIn(20 + PROMOS.indexOf(promo) * 5),
    price: promo.price,
    ...(promo.serves === 'H3' && { discount_type: 'rupiah', discount_value: promo.price }),
    code: promo.code,
    is_disable: reason ? 1 : 0,
    additional_info: reason || null,
    ...(promo.least && { is_msv: 1, msv_info: promo.least }),
  }
}

/** The promos of one kind of order, or the one that a code stands for. What the order can't have comes only if asked. */
export function promosFor(type: unknown, order: PromoQuestion): VoucherRecord[] {
  const code = text(order.code).toUpperCase()
  return PROMOS.filter(({ serves }) => serves === text(type).toUpperCase())
    .filter((promo) => (code ? promo.code === code : !promo.hidden))
    .map((promo) => record(promo, order))
    .filter(({ is_disable }) => !is_disable || (isOn(order.is_show_disable) && !code))
}
