import { View } from 'react-native'
import { CardProductType, CardProductV2 } from '@/ui/products/CardProductV2'
import type { Samples } from './basics'
import { LONG_TITLE, picture } from './texts'

const HELMET = { title: 'Helm Velmo', image: picture('product-helmet-red'), price: 'Rp 289.000' }
const REDUCED = { promo: true, promoPrice: 'Rp 199.000' }

const Products = () => (
  <View style={{ gap: 16 }}>
    <CardProductV2 {...HELMET} {...REDUCED} discountLabel="31" selected cartQty={2} />
    <CardProductV2 {...HELMET} title={LONG_TITLE} showRibbonNew customRibbonLabel="Terbaru" />
    <CardProductV2
      {...HELMET}
      {...REDUCED}
      compType={CardProductType.RECOMMENDATION}
      discountLabel="31"
      testRideAvailable
    />
    <CardProductV2 {...HELMET} compType={CardProductType.RECOMMENDATION} catalogType="apparel" subTitle="Apparel" />
    <CardProductV2 {...HELMET} compType={CardProductType.TILE} />
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <CardProductV2
        {...HELMET}
        compType={CardProductType.WISHLIST}
        subTitle="Apparel"
        lastPriceDate="2026-12-01"
        onDeletePress={() => {}}
        onButtonPress={() => {}}
        buttonText="Lihat Detail"
        style={{ flex: 1 }}
      />
      <CardProductV2 {...HELMET} compType={CardProductType.WISHLIST} title={LONG_TITLE} disable style={{ flex: 1 }} />
    </View>
  </View>
)

export const products: Samples = { Products }
