import type { BannerRecord } from '@/data/records/home'
import { picture } from './addresses'
import { part } from './state'

declare module './state' {
  interface State {
    banners: BannerRecord[]
  }
}

export const BANNER_CATEGORIES = [
  { id: 1, name: 'Promo Motor H1' },
  { id: 2, name: 'Promo Servis H2' },
  { id: 3, name: 'Promo Sparepart H3' },
]

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10)

part('banners', () => [
  {
    id: 11,
    banner_category_id: 2,
    title: 'Servis Hemat Akhir Pekan',
    image: picture('banner-service'),
    description: '<p>Diskon 20% jasa servis setiap Sabtu dan Minggu di semua Torve.</p>',
    exp_date: inDays(24),
    action: { type: 'action', name: 'open_booking' },
  },
  {
    id: 12,
    banner_category_id: 1,
    title: 'Peluncuran Ryuto 250 RR',
    image: picture('event-launch'),
    description: '<p>Lihat, duduki dan coba Ryuto 250 RR di acara peluncuran Velmo di kotamu.</p>',
    exp_date: inDays(60),
    action: { type: 'page', name: 'LandingEvent' },
  },
  {
    id: 13,
    banner_category_id: 3,
    title: 'Oli Asli, Mesin Awet',
    image: picture('banner-parts'),
    description: '<p>Beli dua botol oli asli dan dapatkan 150 Poin Kirava.</p>',
    exp_date: inDays(12),
    action: { type: 'page', name: 'CatalogH3List' },
  },
  {
    id: 14,
    banner_category_id: 2,
    title: 'Tukar Poin, Dapat Voucher',
    image: picture('banner-points'),
    description: '<p>Mulai dari 500 poin, kamu sudah bisa membawa pulang voucher favoritmu.</p>',
    exp_date: inDays(40),
    action: { type: 'page', name: 'Promo_landing' },
  },
])
