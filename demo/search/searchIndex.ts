import type { GlobalSearchRow, SearchCategory, SearchHitData, SearchIndex } from '@/data/records/search'
import { isOver as isOverEvent } from '../events/calendar'
import { faqRecords } from '../help/faq'
import { picture } from '../server/addresses'
import { hasWords, text } from '../server/checks'
import { state } from '../server/state'
import { ARTICLES, articlePicture } from '../shop/articles'
import { isOver } from '../voucher/deals'
import { MERCHANTS, merchantRecord } from '../voucher/merchants'
import { PROVIDERS } from '../voucher/topup'
import { MODELS, motorPicture, PAINTS } from '../world/models'
import { NETWORK } from '../world/network'

const CATEGORIES: SearchCategory[] = [
  { label: 'Fitur', value: 'feature' },
  { label: 'Produk', value: 'catalogue' },
  { label: 'Torve', value: 'workshop' },
  { label: 'Merchant', value: 'merchant' },
  { label: 'Event', value: 'event' },
  { label: 'Bantuan', value: 'faq' },
]

/** Pages of the app: title, what it is for, route, picture, and other words that people look for it with. */
export const FEATURES = [
  ['Motor Saya', 'Lihat data motor dan booking servis', 'MyMotor', 'mymotor', 'servis booking stnk'],
  ['Tambah Motor', 'Daftarkan motor dengan nomor mesin atau QR', 'Motor_SearchEngine', 'addMotor', 'registrasi'],
  ['Cari Torve', 'Temukan tempat servis terdekat', 'Find', 'tileMenuLocationV1', 'bengkel dealer lokasi peta'],
  ['Aktivitas', 'Pantau servis, pesanan dan tiket', 'Activity', 'tileMenuTrackingV1', 'riwayat lacak transaksi'],
  ['Servis Gratis (KPB)', 'Pakai kupon servis gratis motor baru', 'KpbList', 'tileMenuBookingV1', 'kupon'],
  [
    'Paket Servis',
    'Servis berkala dengan harga hemat',
    'ContractServiceLanding',
    'tileMenuContractServiceV1',
    'langganan',
  ],
  [
    'Panggilan Darurat',
    'Mekanik datang ke tempat motor mogok',
    'EmergencyServiceForm',
    'tileMenuEmergencyV1',
    'servis ban bocor aki',
  ],
  ['Katalog', 'Motor, sparepart, oli dan perlengkapan', 'CatalogV2Landing', 'tileMenuCatalogV1', 'beli harga'],
  ['Keranjang', 'Barang yang sudah kamu pilih', 'LandingCart', 'tileMenuCatalogV1', 'belanja pesan'],
  ['Test Ride', 'Coba motor sebelum membeli', 'RidingTestOnboarding', 'tileMenuRidingTestV1', 'uji'],
  ['Tukar Tambah', 'Tukar motor lama dengan yang baru', 'TradeIn_Onboarding', 'tileMenuTradeInV1', 'jual'],
  ['Asuransi', 'Lindungi motor dan perjalananmu', 'InsurancePurchaseLanding', 'tileMenuInsuranceV1', 'klaim'],
  ['Angsuran Jorf', 'Bayar cicilan motormu', 'JorfInstallmentLanding', 'tileMenuJorfV1', 'kredit tagihan'],
  [
    'Mudik Balik Bareng Velmo',
    'Naik bus, motormu ikut dengan truk',
    'HomecomingLanding',
    'tileMenuMudikBarengV1',
    'tiket lebaran pulang kampung doa',
  ],
  ['Merchant', 'Promo di tempat makan, belanja dan lainnya', 'LandingMerchant', 'tileMenuVoucherTADAV1', 'diskon'],
  ['Flash Sale', 'Voucher murah dalam waktu terbatas', 'FlashSaleLanding', 'tileMenuVoucherV2', 'diskon promo'],
  ['Level Rider', 'Lihat level dan keuntungannya', 'TierMembership', 'avatarTierRider', 'poin member'],
  ['Games', 'Main dan kumpulkan poin', 'GameLanding', 'tileMenuGamesV1', 'hadiah'],
  ['Event', 'Acara Velmo di sekitarmu', 'LandingEvent', 'tileMenuEventV1', 'tiket'],
  ['Komunitas', 'Kenalan dengan rider lain', 'CommunityScreens', 'tileMenuCommunityV1', 'klub'],
  ['Berita', 'Kabar terbaru dari Velmo', 'NewsLanding', 'tileMenuNewsV1', 'artikel'],
  ['Tutorial', 'Cara memakai aplikasi ini', 'Tutorial', 'tileMenuFaqV1', 'panduan'],
  ['Bantuan', 'Tanya jawab dan layanan pelanggan', 'CustomerVoiceLanding', 'tileMenuFaqV1', 'keluhan faq chat'],
] as const

const entry = (category: string, data: SearchHitData, ...words: (string | null | undefined)[]) => ({
  category,
  // Phones put a blank behind each word: it is found at the end too.
  search: `${words.filter(Boolean).join(' ')} `,
  data,
})

const features = () =>
  FEATURES.map(([title, description, path, image_url, words], index) =>
    entry('feature', { id: index + 1, title, description, path, image_url }, title, description, words),
  )

/** Found by what there is to have for points just now. */
const vouchers = () => {
  const title = 'Voucher'
  const description = 'Tukar poin dengan voucher oli, servis, makanan dan lainnya'
  const names = state.deals.filter((deal) => !isOver(deal)).map(({ name }) => name)
  const data = { id: 100, title, description, path: 'Promo_landing', image_url: 'tileMenuVoucherV1' }
  return entry('feature', data, title, description, 'pulsa', ...PROVIDERS.map(({ name }) => name), ...names)
}

const KINDS: Record<string, string> = {
  oil: 'Oli',
  sparepart: 'Sparepart',
  apparel: 'Apparel',
  accessories: 'Aksesoris',
}

const products = () => [
  ...MODELS.map((model, index) =>
    entry(
      'catalogue',
      {
        id: model.id,
        type: 'H1',
        name: model.name,
        category: model.batteries ? 'Motor Listrik' : 'Motor',
        image_url: motorPicture(model, PAINTS[index % PAINTS.length]),
        is_riding_test: model.price > 30_000_000,
      },
      model.name,
      'motor',
    ),
  ),
  ...ARTICLES.map((article) => {
    const { id, name, kind: category_name } = article
    const category = KINDS[category_name]
    const image_url = articlePicture(article)
    return entry('catalogue', { id, type: 'H3', name, category, category_name, image_url }, name, category)
  }),
]

const workshops = (area: number) =>
  NETWORK.filter(({ kind, city }) => (kind === 'torve' || kind === 'dealer') && city.province.area === area).map(
    ({ id, name, code, address, city }) =>
      entry('workshop', { id, name, torve_vtk_code: code }, name, code, address, city.name, 'servis bengkel'),
  )

const merchants = (area: number) =>
  MERCHANTS.filter(({ city }) => city.province.area === area).map((merchant) => {
    const { id, name, image, end_date, type, category } = merchantRecord(merchant)
    return entry('merchant', { id, name, image, end_date }, name, type, category?.name)
  })

const events = (area: number) =>
  state.events
    .filter((event) => event.area === area && !isOverEvent(event))
    .map(({ id, name, about, image, start, end }) =>
      entry(
        'event',
        { id, name, description: about, image: picture(image), start_date: start, end_date: end },
        name,
        about,
        'event',
      ),
    )

/** All that can be found in an area. */
export const indexOf = (area: number): Required<SearchIndex> => ({
  meta: { categories: CATEGORIES },
  items: [
    ...features(),
    vouchers(),
    ...products(),
    ...workshops(area),
    ...merchants(area),
    ...events(area),
    ...faqRecords().map((faq) => entry('faq', faq, faq.question, faq.answer)),
  ],
})

/** The older search: products and workshops, by kind. */
export function find(area: number, keyword: unknown): GlobalSearchRow[] {
  if (!text(keyword)) return []
  return indexOf(area).items.flatMap(({ category, search = '', data }) => {
    if (!hasWords(search, keyword)) return []
    const { id, name = '', torve_vtk_code, type, category_name = '' } = data
    if (category === 'workshop') return [{ name, description: torve_vtk_code, type: 'torve', data: { id } }]
    return category === 'catalogue' ? [{ name, type: type === 'H1' ? 'motor' : category_name, data: { id } }] : []
  })
}
