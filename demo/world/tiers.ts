import { dayIn, thisYear } from './days'
import { pointsOf } from './points'

interface Benefit {
  name: string
  text: string
  category: string
  /** Without one the tier's own picture stands for it. */
  picture?: string
}

interface Tier {
  name: string
  /** Miles that reaching the tier asks for, and that staying in it asks for each year. */
  miles: number
  retention: number
  description: string
  /** How somebody gets here, and on from here. */
  way: string
  benefits: Benefit[]
}

const DISCOUNT = 'Diskon Servis'
export const REWARD = 'Hadiah & Voucher'
const SERVICE = 'Layanan Khusus'

const discount = (percent: number): Benefit => ({
  name: `Diskon Jasa ${percent}%`,
  text: 'Potongan biaya jasa saat kamu membayar di kasir Torve. Tunjukkan QR Member sebelum membayar.',
  category: DISCOUNT,
  picture: 'reward-voucher',
})
const parts = (percent: number): Benefit => ({
  name: `Diskon Suku Cadang ${percent}%`,
  text: 'Untuk suku cadang asli Velmo yang dipasang di Torve dan dibayar di kasir.',
  category: DISCOUNT,
  picture: 'product-filter-red',
})
export const BIRTHDAY: Benefit = {
  name: 'Voucher Ulang Tahun',
  text: 'Hadiah di bulan ulang tahunmu, langsung masuk ke voucher kamu.',
  category: REWARD,
  picture: 'reward-gift',
}
const queue: Benefit = {
  name: 'Antrean Prioritas',
  text: 'Motormu didahulukan setiap Sabtu dan Minggu, cukup booking sehari sebelumnya.',
  category: SERVICE,
  picture: 'game-race',
}
const wash: Benefit = {
  name: 'Cuci Motor Gratis',
  text: 'Setiap kali servis selesai, motormu pulang dalam keadaan bersih.',
  category: SERVICE,
  picture: 'logo-carwash',
}

/** Starter first: the app finds a tier by its place in this list. */
export const TIERS: Tier[] = [
  {
    name: 'Starter',
    miles: 0,
    retention: 0,
    description: 'Selamat bergabung! Setiap servis dan pembelian membawamu <b>lebih dekat ke Rider</b>.',
    way: 'Kumpulkan <b>5.000 XP</b> dari servis, pembelian dan acara Velmo untuk naik ke level Rider.',
    benefits: [
      discount(5),
      {
        name: 'Voucher Selamat Datang',
        text: 'Satu botol oli mesin untuk servis pertamamu.',
        category: REWARD,
        picture: 'product-oil',
      },
    ],
  },
  {
    name: 'Rider',
    miles: 5000,
    retention: 2500,
    description: 'Kamu sudah akrab dengan jalanan. Nikmati <b>antrean prioritas</b> setiap akhir pekan.',
    way: 'Kumpulkan <b>5.000 XP</b> untuk mencapai level Rider, lalu <b>2.500 XP</b> setahun untuk bertahan. Racer menanti di <b>15.000 XP</b>.',
    benefits: [discount(10), BIRTHDAY, queue, parts(3)],
  },
  {
    name: 'Racer',
    miles: 15000,
    retention: 7500,
    description: 'Selalu di depan: <b>cuci motor gratis</b> setiap kali servis.',
    way: 'Kumpulkan <b>15.000 XP</b> untuk mencapai level Racer, lalu <b>7.500 XP</b> setahun untuk bertahan. Champion menanti di <b>40.000 XP</b>.',
    benefits: [discount(15), wash, BIRTHDAY, queue, parts(5)],
  },
  {
    name: 'Champion',
    miles: 40000,
    retention: 20000,
    description: 'Level tertinggi, dengan <b>layanan jemput servis</b> dari rumahmu.',
    way: 'Kumpulkan <b>40.000 XP</b> untuk mencapai level Champion, lalu <b>20.000 XP</b> setahun untuk bertahan.',
    benefits: [
      discount(20),
      {
        name: 'Jemput Servis',
        text: 'Motor dijemput dari rumah dan diantar kembali setelah servis, dalam radius 10 km.',
        category: SERVICE,
        picture: 'avatar-mechanic',
      },
      {
        name: 'Undangan Acara',
        text: 'Tempat khusus untuk dua orang di setiap acara Velmo.',
        category: REWARD,
        picture: 'logo-movie',
      },
      wash,
      BIRTHDAY,
      parts(10),
    ],
  },
]

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

/** Every point ever earned counts as a mile; spending points costs none. */
export const milesOf = (person: number) => sum(pointsOf(person).map(({ amount }) => Math.max(0, amount)))

export function gainedThisYear(person: number): number {
  const year = thisYear()
  return sum(
    pointsOf(person).map(({ amount, at }) => (dayIn(0, at).startsWith(String(year)) ? Math.max(0, amount) : 0)),
  )
}

/** The index of the highest tier that the value reaches. */
export const tierAt = (miles: number) => TIERS.findLastIndex((tier) => miles >= tier.miles)
