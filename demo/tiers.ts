import { pointsOf } from './points'

interface Tier {
  name: string
  /** Miles that reaching the tier asks for, and that staying in it asks for each year. */
  miles: number
  retention: number
  description: string
  benefits: { name: string; text: string; category: string }[]
}

const DISCOUNT = 'Diskon Servis'
const REWARD = 'Hadiah & Voucher'
const SERVICE = 'Layanan Khusus'

/** Starter first: the app finds a tier by its place in this list. */
export const TIERS: Tier[] = [
  {
    name: 'Starter',
    miles: 0,
    retention: 0,
    description: 'Selamat bergabung! Setiap servis dan pembelian membawamu <b>lebih dekat ke Rider</b>.',
    benefits: [
      { name: 'Diskon Jasa 5%', text: 'Potongan jasa servis di semua Torve', category: DISCOUNT },
      { name: 'Voucher Selamat Datang', text: 'Satu voucher oli untuk servis pertama', category: REWARD },
    ],
  },
  {
    name: 'Rider',
    miles: 5000,
    retention: 2500,
    description: 'Kamu sudah akrab dengan jalanan. Nikmati <b>antrean prioritas</b> setiap akhir pekan.',
    benefits: [
      { name: 'Diskon Jasa 10%', text: 'Potongan jasa servis di semua Torve', category: DISCOUNT },
      { name: 'Voucher Ulang Tahun', text: 'Hadiah di bulan ulang tahunmu', category: REWARD },
      { name: 'Antrean Prioritas', text: 'Didahulukan setiap Sabtu dan Minggu', category: SERVICE },
    ],
  },
  {
    name: 'Racer',
    miles: 15000,
    retention: 7500,
    description: 'Selalu di depan: <b>cuci motor gratis</b> setiap kali servis.',
    benefits: [
      { name: 'Diskon Jasa 15%', text: 'Potongan jasa servis di semua Torve', category: DISCOUNT },
      { name: 'Diskon Suku Cadang 5%', text: 'Untuk suku cadang asli Velmo', category: DISCOUNT },
      { name: 'Cuci Motor Gratis', text: 'Setiap kali servis selesai', category: SERVICE },
    ],
  },
  {
    name: 'Champion',
    miles: 40000,
    retention: 20000,
    description: 'Level tertinggi, dengan <b>layanan jemput servis</b> dari rumahmu.',
    benefits: [
      { name: 'Diskon Jasa 20%', text: 'Potongan jasa servis di semua Torve', category: DISCOUNT },
      { name: 'Undangan Acara', text: 'Tempat khusus di setiap acara Velmo', category: REWARD },
      { name: 'Jemput Servis', text: 'Motor dijemput dan diantar kembali', category: SERVICE },
    ],
  },
]

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

/** Every point ever earned counts as a mile; spending points costs none. */
export const milesOf = (person: number) => sum(pointsOf(person).map(({ amount }) => Math.max(0, amount)))

export function gainedThisYear(person: number): number {
  const year = new Date().getFullYear()
  return sum(pointsOf(person).map(({ amount, at }) => (new Date(at).getFullYear() === year ? Math.max(0, amount) : 0)))
}

/** The index of the highest tier that the value reaches. */
export const tierAt = (miles: number) => TIERS.findLastIndex((tier) => miles >= tier.miles)
