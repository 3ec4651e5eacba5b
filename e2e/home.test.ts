import { journey, type Phone } from './harness'

const BUDI = '081200000001'

journey(
  'shows a newcomer around the home page, once',
  async (phone) => {
    await phone.signIn(BUDI)
    await phone.sees('Butuh Bantuan?', 30_000)
  },
  'no-pin',
  { withTour: true },
)
