import assert from 'node:assert/strict'
import { journey, type Phone } from '../harness'

async function openSearch(phone: Phone, person = 'budi') {
  await phone.openAs(person)
  await phone.sees('Ada Motor di Akun Kamu')
  await phone.tap('Lewati')
  await phone.tap(/^Cari /)
  await phone.sees('Lainnya')
}

const search = (phone: Phone, keyword: string) => phone.fill(/^Cari motor/, keyword)
const clear = (phone: Phone) => phone.tap('Hapus pencarian')

journey('Finds workshops, products and help, and remembers what was looked for', async (phone) => {
  await openSearch(phone)
  await phone.sees('Transaksi Terakhir')
  await search(phone, 'menteng')
  await phone.tap('Torve Menteng')
  await phone.sees('Jl. Cikini Raya No. 41')

  await phone.openPage('SearchInApps')
  await phone.sees('Terakhir Dicari')
  await search(phone, 'oli')
  await phone.tap('Produk')
  await phone.sees('VTK Oil Matic 10W-30 0,8 L')
  await clear(phone)
  await phone.tap('menteng')
  await phone.sees('Torve Menteng')
  await clear(phone)
  await phone.tap('Hapus menteng')
  await phone.seesNot('menteng')
  await phone.sees('oli')
})

journey('Says when nothing is found, and offers what others found', async (phone) => {
  await openSearch(phone)
  await search(phone, 'pluit')
  await phone.sees('Torve Pluit')
  await search(phone, 'xyzzy')
  await phone.sees('Tidak ada hasil "xyzzy"')
  await phone.tap('pluit')
  await phone.sees('Torve Pluit')
})

journey('Shows only the answer to what is asked now, however late another comes', async (phone) => {
  await openSearch(phone)
  // What is not in the download is looked for in a new one, and that takes its time.
  await phone.fault('advanceSearchAll', 'slow')
  await search(phone, 'xyzzy')
  await phone.sees('Sedang memuat..')
  await search(phone, 'menteng')
  await phone.sees('Torve Menteng')
  await phone.rest()
  await phone.sees('Torve Menteng')
  await phone.seesNot(/Tidak ada hasil "xyzzy"/)
})

journey('Searches where the person is, and again after a move', async (phone) => {
  const downloads: string[] = []
  phone.page.on('request', (request) => {
    if (request.url().includes('advanceSearchAll')) downloads.push(request.url())
  })
  await openSearch(phone)
  await search(phone, 'torve')
  await phone.sees('Torve Pluit')
  await phone.tap(/Jakarta Pusat, DKI Jakarta/)
  await phone.choose('Provinsi', 'Jawa Barat')
  await phone.choose('Kota', 'Bandung')
  await phone.tap('SIMPAN')
  await phone.sees('Torve Dago')
  await phone.seesNot('Torve Pluit')
  assert.deepEqual([...new Set(downloads)], downloads, 'each region is downloaded once')
})

journey('Without a network it says so instead of finding nothing, and tries again', async (phone) => {
  await phone.page.route('**/api/advanceSearchAll*', (route) => route.abort())
  await openSearch(phone)
  await search(phone, 'menteng')
  await phone.sees(/kesalahan jaringan/, 30_000)
  await phone.page.unroute('**/api/advanceSearchAll*')
  await phone.tryAgain()
  await phone.sees('Torve Menteng')
})
