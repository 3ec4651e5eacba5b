import { CardEmpty } from '@/ui/CardEmpty'
import type { PageProps } from './PagedChips'

/** Tickets for events to come. */
export const Tickets = ({ navigation }: PageProps) => (
  <CardEmpty
    imageName="img-empty-result"
    title={'Belum Ada Tiket\nyang Dimiliki'}
    text="Kamu belum punya tiket untuk event mendatang. Jangan sampai ketinggalan, temukan tiket impianmu sekarang!"
    hasButton
    buttonText="Eksplor Event"
    onButtonPress={() => navigation.navigate('LandingEvent')}
  />
)

/** The seat on a bus home for the holidays. */
export const HomecomingOrders = ({ navigation }: PageProps) => (
  <CardEmpty
    imageName="emptyServices"
    text="Tidak ada transaksi"
    hasButton
    buttonText="Lihat Event Mudik"
    onButtonPress={() => navigation.navigate('HomecomingLanding')}
  />
)
