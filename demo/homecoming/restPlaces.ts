import type { homecomingEndpoints } from '@/data/endpoints/homecoming'
import type { RelaxCategory, RelaxPost } from '@/data/records/homecoming'
import { getDistanceFromLatLonInKm } from '@/helpers/places'
import { picture } from '../server/addresses'
import { byId } from '../server/checks'
import { handlers } from '../server/define'
import { dayIn } from '../world/days'

/** Name, address, position and what there is. The older lists write positions with a decimal comma. */
type Post = [name: string, address: string, latitude: string, longitude: string, facilities: string]

const REST_CAMPS: Post[] = [
  ['Posko Mudik Monas', 'Jl. Medan Merdeka Barat, Jakarta Pusat', '-6,1766', '106,8229', 'toilet food prayer parking'],
  ['Posko Mudik Cempaka Putih', 'Jl. Letjen Suprapto No. 60, Jakarta Pusat', '-6,1721', '106,8683', 'toilet coffee'],
  ['Posko Mudik Kalimalang', 'Jl. Raya Kalimalang No. 14, Jakarta Timur', '-6.2467', '106.9096', 'toilet food prayer'],
  ['Posko Mudik Bekasi Barat', 'Jl. Ahmad Yani No. 2, Bekasi', '-6.2402', '106.9924', 'toilet coffee charging wifi'],
  ['Posko Mudik Cikarang', 'Jl. Raya Lemah Abang, Kab. Bekasi', '-6.2653', '107.1436', 'toilet food'],
  ['Posko Mudik Karawang', 'Jl. Tuparev No. 88, Karawang', '-6.3031', '107.3006', 'toilet food prayer parking'],
  ['Posko Mudik Cikampek', 'Simpang Jomin, Kab. Karawang', '-6.4189', '107.4569', 'toilet coffee prayer lounge'],
  ['Posko Mudik Pamanukan', 'Jl. Ion Martasasmita, Subang', '-6.2844', '107.8106', 'toilet food'],
  ['Posko Mudik Losarang', 'Jl. Raya Pantura, Indramayu', '-6.4011', '108.1489', 'toilet food prayer'],
  ['Posko Mudik Palimanan', 'Jl. Raya Palimanan, Cirebon', '-6.7069', '108.4247', 'toilet coffee lounge'],
  ['Posko Mudik Losari', 'Jl. Raya Losari, Brebes', '-6.8431', '108.8047', 'toilet food'],
  ['Posko Mudik Brebes', 'Jl. Jenderal Sudirman No. 12, Brebes', '-6.8719', '109.0378', 'toilet food prayer parking'],
  ['Posko Mudik Pemalang', 'Jl. Raya Pantura, Pemalang', '-6.8897', '109.3811', 'toilet coffee'],
  ['Posko Mudik Pekalongan', 'Jl. Gajah Mada No. 30, Pekalongan', '-6.8886', '109.6753', 'toilet food charging'],
  ['Posko Mudik Alas Roban', 'Jl. Raya Gringsing, Batang', '-6.9581', '110.0097', 'toilet food prayer lounge'],
  ['Posko Mudik Kendal', 'Jl. Soekarno Hatta, Kendal', '-6.9194', '110.2056', 'toilet coffee'],
  ['Posko Mudik Semarang', 'Jl. Siliwangi No. 355, Semarang', '-6.9833', '110.3789', 'toilet food prayer wifi'],
  ['Posko Mudik Bawen', 'Simpang Bawen, Kab. Semarang', '-7.2478', '110.4347', 'toilet food'],
  ['Posko Mudik Magelang', 'Jl. Soekarno Hatta, Magelang', '-7.4797', '110.2178', 'toilet coffee prayer'],
  ['Posko Mudik Yogyakarta', 'Jl. Magelang Km 5, Sleman', '-7.7617', '110.3614', 'toilet food prayer parking'],
]

const WORKSHOPS: Post[] = [
  ['Torve Kemayoran', 'Jl. Bungur Besar Raya No. 88, Jakarta Pusat', '-6.1632', '106.8468', 'cool television coffee'],
  ['Torve Matraman', 'Jl. Matraman Raya No. 71, Jakarta Timur', '-6.2003', '106.8581', 'cool television toilet'],
  ['Torve Karawang Barat', 'Jl. Kertabumi No. 21, Karawang', '-6.3053', '107.2953', 'television toilet'],
  ['Torve Kaligawe', 'Jl. Kaligawe Raya Km 4, Semarang', '-6.9558', '110.4589', 'cool coffee wifi'],
]

const PLUS_WORKSHOPS: Post[] = [
  [
    'Torve Cempaka Putih',
    'Jl. Letjen Suprapto No. 62, Jakarta Pusat',
    '-6.1731',
    '106.8682',
    'lounge coffee wifi cool',
  ],
  [
    'Torve Ringroad Selatan',
    'Jl. Ringroad Selatan, Bantul',
    '-7.8344',
    '110.3694',
    'lounge coffee wifi charging prayer',
  ],
]

const FACILITIES: Record<string, string> = {
  toilet: 'Toilet',
  food: 'Makanan Ringan',
  prayer: 'Musala',
  parking: 'Parkir Motor',
  coffee: 'Kopi Gratis',
  charging: 'Isi Daya HP',
  wifi: 'Wi-Fi',
  lounge: 'Ruang Istirahat',
  cool: 'Ruang Ber-AC',
  television: 'Televisi',
}

const SEASON = { start_date: dayIn(20), end_date: dayIn(34) }

const CATEGORIES: (RelaxCategory & { posts: Post[]; hours: [string, string] })[] = [
  {
    ...SEASON,
    id: 1,
    name: 'Posko Mudik Velmo',
    image: picture('news-road'),
    desc: '<p>Istirahat sejenak di jalur mudik. Di setiap posko ada <b>pemeriksaan motor gratis</b>, minuman hangat dan tempat duduk yang nyaman.</p><ul><li>Cek rem, ban dan lampu</li><li>Tambah angin gratis</li><li>Pijat untuk pengendara</li></ul>',
    posts: REST_CAMPS,
    hours: ['00:00', '23:59'],
  },
  {
    ...SEASON,
    id: 2,
    name: 'Torve Siaga',
    image: picture('dealer-1'),
    desc: '<p>Bengkel Torve yang tetap buka selama libur panjang untuk servis ringan dan ganti oli.</p>',
    posts: WORKSHOPS,
    hours: ['08:00', '16:00'],
  },
  {
    ...SEASON,
    id: 3,
    name: 'Torve Siaga Plus',
    image: picture('news-city'),
    desc: '<p>Torve Siaga dengan ruang istirahat, <b>buka lebih lama</b> dan siap membantu motor mogok di sekitarnya.</p>',
    posts: PLUS_WORKSHOPS,
    hours: ['07:00', '21:00'],
  },
]

const parseDecimal = (text: string) => Number(text.replace(',', '.'))

export const homecomingRestHandlers = handlers<typeof homecomingEndpoints>()({
  getRelaxVelmoCategories: () => CATEGORIES.map(({ posts, hours, ...category }) => category),

  getRelaxVelmoPostsByCategory: ({ suffix: [id], query }) => {
    const category = byId(CATEGORIES, id, 'Lokasi tidak ditemukan')
    const { posts, hours, start_date, end_date } = category
    const [latitude, longitude] = [Number(query.latitude), Number(query.longitude)]
    const distance = ([, , north, east]: Post) =>
      getDistanceFromLatLonInKm(latitude, longitude, parseDecimal(north), parseDecimal(east))
    const sorted = latitude && longitude ? [...posts].sort((one, other) => distance(one) - distance(other)) : posts
    return sorted.map(
      ([name, address, north, east, facilities]): RelaxPost => ({
        name,
        address,
        latitude: north,
        longitude: east,
        start_date,
        end_date,
        open_hour: hours[0],
        close_hour: hours[1],
        facility: facilities
          .split(' ')
          .map((key) => ({ icon: picture(`facility-${key}`), name: FACILITIES[key] ?? '' })),
      }),
    )
  },
})
