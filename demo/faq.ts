import type { helpEndpoints } from '@/data/endpoints/help'
import type { locationEndpoints } from '@/data/endpoints/location'
import { text } from './checks'
import { handlers, open } from './define'
import { cityOf } from './regions'

/** The help centre's topics and questions. A sub-category's code extends its category's. */
export const FAQ_CATEGORIES = [
  {
    code: '4',
    name: 'Servis',
    type: 'h2',
    child: [
      { code: '4.1', name: 'Booking Servis' },
      { code: '4.2', name: 'KPB' },
    ],
  },
  { code: '2', name: 'Pembelian Motor', type: 'h1', child: [{ code: '2.1', name: 'Pemesanan Motor' }] },
  { code: '3', name: 'Sparepart', type: 'h3', child: [{ code: '3.1', name: 'Pesanan Sparepart' }] },
  {
    code: '1',
    name: 'Akun',
    type: 'account',
    child: [
      { code: '1.1', name: 'Akun & Keamanan' },
      { code: '1.2', name: 'Poin Kirava' },
    ],
  },
]

interface Faq {
  code: string
  question: string
  answer: string
  detail?: { button?: string; term_and_condition?: { title: string; content: string[] } }
  is_download_data?: boolean
}

export const FAQS: Faq[] = [
  {
    code: '4.1.1',
    question: 'Bagaimana cara booking servis?',
    answer:
      'Buka menu Servis, pilih motor dan Torve, lalu tentukan tanggal dan jam. Kamu akan menerima pengingat sehari sebelumnya.',
  },
  {
    code: '4.1.2',
    question: 'Apakah jadwal servis bisa diubah?',
    answer: 'Bisa, paling lambat satu hari sebelum jadwal. Buka booking di tab Aktivitas lalu pilih Ubah Jadwal.',
  },
  {
    code: '4.2.1',
    question: 'Apa itu Servis Gratis (KPB)?',
    answer:
      'Setiap motor baru mendapat empat kali servis gratis, masing-masing dengan batas waktu dan kilometer sendiri.',
  },
  {
    code: '2.1.1',
    question: 'Berapa lama motor baru dikirim?',
    answer: 'Perkiraan pengiriman tampil di halaman pesanan. Kamu dapat melacaknya di tab Aktivitas.',
  },
  {
    code: '3.1.1',
    question: 'Bisakah pesanan sparepart dibatalkan?',
    answer: 'Pesanan dapat dibatalkan selama belum diproses oleh Torve. Dana kembali paling lama 14 hari kerja.',
  },
  {
    code: '1.1.1',
    question: 'Saya lupa password, apa yang harus dilakukan?',
    answer: 'Pilih Lupa Password di halaman login, lalu masukkan kode OTP yang kami kirim ke nomor atau email kamu.',
  },
  {
    code: '1.1.2',
    question: 'Bagaimana cara mengunduh data saya?',
    answer: 'Kami mengirim salinan data pribadi kamu ke email yang sudah terverifikasi.',
    detail: { button: 'DOWNLOAD DATA' },
    is_download_data: true,
  },
  {
    code: '1.1.3',
    question: 'Bagaimana cara menghapus akun?',
    answer:
      'Akun dihapus setelah kamu memastikannya dengan Kirava PIN atau password. Data yang sudah dihapus tidak dapat dikembalikan.',
    detail: {
      button: 'HAPUS AKUN',
      term_and_condition: {
        title: 'Yang ikut terhapus bersama akun kamu:',
        content: [
          'Data diri: nama, nomor handphone, email dan alamat',
          'Data motor beserta riwayat servis di aplikasi',
          'Pesanan dan booking yang sedang berjalan akan dibatalkan',
        ],
      },
    },
  },
  {
    code: '1.2.1',
    question: 'Kapan Poin Kirava kadaluwarsa?',
    answer: 'Poin berlaku satu tahun sejak diterima. Lihat tanggalnya di halaman Kirava Poin, tab Akan Kadaluwarsa.',
  },
]

const subCategories = FAQ_CATEGORIES.flatMap(({ code, child }) => child.map((sub) => ({ ...sub, parent: code })))

function record(faq: Faq) {
  const sub = subCategories.find(({ code }) => faq.code.startsWith(`${code}.`))
  return {
    id: Number(faq.code.replaceAll('.', '')),
    ...faq,
    detail: faq.detail ?? {},
    title: faq.question,
    name: sub?.name,
    category_code: sub?.parent,
    sub_category_code: sub?.code,
  }
}

/** Every question with the codes of its topic. */
export const faqRecords = () => FAQS.map(record)

const MOST_ASKED = ['4.1.1', '4.2.1', '1.1.1', '1.1.3']

export const mostAskedHandlers = handlers<typeof locationEndpoints>({
  getMostFaqList: open(({ query }) => ({
    most_faq: FAQS.filter(({ code }) => MOST_ASKED.includes(code)).map(record),
    more_faq: { name: `Call Center ${cityOf(query.city_id)?.name ?? 'Velmo'}`, phone: '1500989' },
  })),
})

export const faqHandlers = handlers<typeof helpEndpoints>({
  getFaqDetail: open(({ query }) =>
    FAQS.map(record).filter(({ sub_category_code }) => sub_category_code === text(query.sub_category_code)),
  ),
  getListSearchFAQ: open(({ query }) => {
    const wanted = text(query.keyword).toLowerCase()
    return FAQS.filter(({ question, answer }) => wanted && `${question} ${answer}`.toLowerCase().includes(wanted)).map(
      record,
    )
  }),
})
