import { searchKeyword } from '@/helpers/searchKeyword'
import { KEYWORDS, TILES } from '../home/operations'
import { allHints } from '../server/hints'
import { reset, state } from '../server/state'
import { ask, tokenOf } from '../server/testing'

const codes = (title: string) => allHints().find((group) => group.title.startsWith(title))?.list ?? []
const scan = (qr_data: unknown, person: 'budi' | 'sari' = 'budi') =>
  ask('checkQRGlobal', { qr_data }, { token: tokenOf(person) })

beforeEach(() => reset())

it('counts how often a label is checked, and warns of a copied one', async () => {
  const [label] = codes('Labels')
  for (let scans = 1; scans <= 5; scans++)
    expect(await scan({ qr_url: label?.code })).toMatchObject({ status: 1, data: { data: { scan_count: scans } } })
  expect(await scan({ qr_url: label?.code })).toMatchObject({ status: 0, error_code: 'MAX' })
})

it('lets everybody into an event once, on its day', async () => {
  const [today, later] = codes('Events')
  expect(await scan(today?.code)).toMatchObject({ data: { type: 'checkin-events', voucherAvailable: 1 } })
  const refused = { status: 0, data: { type: 'checkin-events' } }
  expect(await scan(today?.code)).toMatchObject({ ...refused, msg: expect.stringContaining('sudah check-in') })
  expect(await scan(later?.code)).toMatchObject({ ...refused, msg: expect.stringContaining('belum dimulai') })
  expect(await scan(today?.code, 'sari')).toMatchObject({ ...refused, msg: expect.stringContaining('tiket') })
})

it('tells what the codes are for that other people scan, and which are used up', async () => {
  const voucher = state.vouchers.find(({ usedAt }) => !usedAt)
  const used = state.vouchers.find(({ usedAt }) => usedAt)
  const [booking] = state.bookings
  const told = async (code: unknown) => (await scan(code)).msg
  expect(await told(voucher?.code)).toMatch(/kasir/)
  expect(await told(used?.code)).toMatch(/sudah digunakan/)
  expect(await told(booking?.code)).toMatch(/booking/i)
  expect(await told('RODANA-MEMBER-1001')).toMatch(/member/)
  expect(await told('halo')).toBe('QR Code Tidak Dikenali')
})

it('finds in each region what is there', async () => {
  const token = tokenOf('budi')
  const names = async (reference_id: number) => {
    const { data } = await ask('advanceSearchAll', { reference_id }, { token })
    return data.items.map(({ data: { name } }: { data: { name?: string } }) => name)
  }
  const [jakarta, bandung] = [await names(1), await names(2)]
  expect(jakarta).toEqual(expect.arrayContaining(['Torve Cempaka Putih', 'Sora 110 CBS']))
  expect(bandung).toEqual(expect.arrayContaining(['Torve Dago', 'Sora 110 CBS']))
  expect(bandung).not.toContain('Torve Cempaka Putih')
})

it('finds what the app calls a thing, and what people call it', async () => {
  const { data } = await ask('advanceSearchAll', { reference_id: 1 }, { token: tokenOf('budi') })
  const isFound = (word: string) => data.items.some(({ search }: { search: string }) => searchKeyword(search, word))
  const words =
    'mudik,doa,pulsa,klaim,motor listrik,ganti oli,bpkb,nomor hp,scan qr,riwayat servis,transfer motor,ajak teman,wishlist,spbu,asuransi motor'
  const captions = TILES.map(({ label }) => label)
  expect([...words.split(','), ...captions, ...KEYWORDS].filter((word) => !isFound(word))).toEqual([])
})

it.each([
  ['getGlobalSearch', { keyword: 'abs arka' }, 'Arka 160 ABS'],
  ['googlePlaceAutocomplete', { input: 'Jalan Sudirman' }, 'Jl. Jenderal Sudirman'],
] as const)('%s finds what holds every word, wherever it stands', async (operation, question, found) => {
  const token = tokenOf('budi')
  expect(JSON.stringify(await ask(operation, question, { token }))).toContain(found)
})
