import { View } from 'react-native'
import { Card } from '@/ui/cards/Card'
import { CardInstallmentHistory } from '@/ui/cards/CardInstallmentHistory'
import { OfferPicture, VendorLogo } from '@/ui/cards/OfferPicture'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { Text } from '@/ui/kit/Text'
import { ProductListSkeleton } from '@/ui/loading/ProductListSkeleton'
import { ProductTile } from '@/ui/products/ProductTile'
import { TimelineLine } from '@/ui/progress/TimelineLine'
import { TrackingSteps } from '@/ui/progress/TrackingSteps'
import { TestRideStep, TradeInStep } from '@/ui/progress/TradeInStep'
import type { Samples } from './basics'
import { LONG, LONG_TITLE, picture } from './texts'

const GAP = { gap: 16 }
const noop = () => {}

const steps = [
  { id: 1, icon: 'iconStepCreditStatus', label: 'Diproses', active: true },
  { id: 2, icon: 'iconStepDeliveryStatus', label: 'Dikirim ke dealer', active: true, inProgress: true },
  { id: 3, icon: 'iconStepWaiting', label: 'Siap diambil di dealer pilihan Kamu', active: false },
]

const Steps = () => (
  <View style={GAP}>
    <TradeInStep type="t3" processStatus={2} />
    <TestRideStep processStatus={3} />
    <TestRideStep isLoading />
    <TrackingSteps steps={steps} />
    <View>
      <TimelineLine text="Pengajuan kredit disetujui" next="reached" />
      <TimelineLine text={LONG} next="pending" />
      <TimelineLine text="Motor dikirim ke dealer" isPending />
    </View>
  </View>
)

const Records = () => (
  <View style={GAP}>
    <CardInstallmentHistory
      data={{
        id: 1,
        created_at: '2026-10-14 09:00:00',
        payment_status: 'PAID',
        no_kontrak: '012345678901234567890123456789',
        installment_period: 12,
        total_installment: 1234567890123,
      }}
    />
    <CardInstallmentHistory data={{ id: 2 }} />
    <Card title={LONG_TITLE} action={<Text main>Ubah</Text>}>
      <Text>{LONG}</Text>
    </Card>
  </View>
)

const Offers = () => (
  <View style={GAP}>
    <OfferPicture image={picture('event-touring')} style={{ height: 140, borderRadius: 16 }} />
    <OfferPicture image={null} style={{ height: 140, borderRadius: 16 }} />
    <VendorLogo logo={picture('logo-torve')} />
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <ProductTile
        title="Helm Velmo"
        subTitle="Apparel"
        price="Rp 289.000"
        promo
        promoPrice="Rp 199.000"
        promoText="Promo"
      />
      <ProductTile title={LONG_TITLE} price="Rp 1.234.567.890.123" expired expiredText="Stok Habis" />
    </View>
    <ProductListSkeleton />
  </View>
)

const Failed = () => <LoadFailed error={new Error('Network request failed')} onRetry={noop} />

export const records: Samples = { Steps, Records, Offers, Failed }
