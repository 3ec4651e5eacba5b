import type { inboxEndpoints } from '@/data/endpoints/inbox'
import type { TutorialContent, TutorialTopic } from '@/data/records/inbox'
import { picture } from '../server/addresses'
import { byId } from '../server/checks'
import { handlers } from '../server/define'

interface Topic extends TutorialTopic {
  layout: 1 | 2
  steps: [text: string, image?: string][]
}

const TOPICS: Topic[] = [
  {
    id: 1,
    name: 'Akun & Profil',
    description: 'Siapkan akunmu sekali, pakai untuk semua layanan.',
    image: picture('outline-account'),
    layout: 1,
    steps: [
      ['Buka kartu Profil di tab <strong>Profil</strong>.', picture('avatar-1')],
      ['Isi alamat dan tanggal lahir. Setiap bagian yang lengkap menambah poin.', picture('document-ktp')],
      ['Buat <strong>Kirava PIN</strong> agar poinmu aman.', picture('reward-points')],
    ],
  },
  {
    id: 2,
    name: 'Daftar Motor',
    description: 'Motor yang terdaftar punya jadwal servis dan kupon sendiri.',
    image: picture('outline-products'),
    layout: 2,
    steps: [
      ['Siapkan <strong>STNK</strong> motormu.', picture('document-stnk')],
      ['Pilih <strong>Tambah Motor</strong> di halaman Motor Saya.', picture('motor-sora-red')],
      ['Masukkan nomor mesin, atau pindai kode QR-nya.', picture('motor-arka-blue')],
      ['Lengkapi nomor polisi.', picture('torve-2')],
      ['Selesai! Motormu siap dibooking untuk servis pertama.', picture('torve-1')],
    ],
  },
  {
    id: 3,
    name: 'Booking Servis',
    description: 'Tanpa antre: motormu dikerjakan pada jam yang kamu pilih.',
    image: picture('outline-booking'),
    layout: 1,
    steps: [
      ['Ketuk tombol kunci inggris di tengah bawah layar.', picture('avatar-mechanic')],
      ['Pilih bengkel, hari, dan jamnya.', picture('torve-1')],
      ['Datang sesuai jadwal dan tunjukkan <strong>kode booking</strong>.', picture('torve-waiting')],
      ['Bayar lewat aplikasi dan beri penilaian.'],
    ],
  },
  {
    id: 4,
    name: 'Kirava Poin',
    description: 'Setiap transaksi memberi poin yang bisa kamu tukar.',
    image: picture('outline-points'),
    layout: 2,
    steps: [
      ['Servis dan belanja menambah poin.', picture('reward-points')],
      ['Check-in setiap hari.', picture('game-checkin')],
      ['Tukar poin dengan voucher.', picture('reward-voucher')],
      ['Naik level untuk keuntungan lebih.', picture('tier-racer')],
    ],
  },
  {
    id: 5,
    name: 'Voucher',
    description: 'Simpan, pilih, lalu pakai saat membayar.',
    image: picture('outline-voucher'),
    layout: 1,
    steps: [
      ['Pilih voucher dan tukarkan poinmu.', picture('voucher-coffee')],
      ['Voucher tersimpan di <strong>Voucher Saya</strong>.', picture('voucher-service')],
      ['Tunjukkan kodenya di kasir, atau pilih saat booking.'],
    ],
  },
  {
    id: 6,
    name: 'Bantuan',
    description: 'Mogok di jalan atau ada pertanyaan? Kami siap membantu.',
    image: picture('outline-help'),
    layout: 2,
    steps: [
      ['Servis darurat datang ke tempatmu.', picture('banner-emergency')],
      ['Tanya kami lewat chat di menu Bantuan.', picture('avatar-service')],
      ['Lihat jawaban atas pertanyaan yang sering diajukan.'],
    ],
  },
]

export const appTutorialHandlers = handlers<typeof inboxEndpoints>()({
  tutorialList: () => TOPICS.map(({ id, name, description, image }) => ({ id, name, description, image })),

  tutorialDetail: ({ suffix }): TutorialContent => {
    const topic = byId(TOPICS, suffix[0], 'Tutorial tidak ditemukan')
    return {
      type_detail: topic.layout,
      tutorial_app_detail: topic.steps.map(([text, image], index) => ({
        id: Number(topic.id) * 100 + index,
        image,
        description: `<p>${text}</p>`,
      })),
    }
  },
})
