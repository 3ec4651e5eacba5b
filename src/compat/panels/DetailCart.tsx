import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { CardPrice } from '@/ui/paying/CardPrice'
import { appMetrics, appStyles } from '@/ui/theme'

interface Props {
  /** Kind, name and quantity of the two products. */
  type1?: string
  productName1?: string
  kty1?: number | string
  type2?: string
  productName2?: string
  kty2?: number | string
  /** Data of the buyer. */
  name?: string
  handphoneNumber?: string
  region?: string
  city?: string
  kec?: string
  price?: string
}

/** The products to be ordered, and the buyer's data. No page shows it yet. */
export const DetailCart = ({ price = 'Rp 350.000', ...order }: Props) => (
  <ScrollView contentContainerStyle={styles.page}>
    <Heading text="Konfirmasi" />
    <LineHorizontal />
    <Heading text="Detail" />
    <Product type={order.type1} name={order.productName1} quantity={order.kty1} />
    <Product type={order.type2} name={order.productName2} quantity={order.kty2} />
    <Heading text="Detail Data Diri" />
    <Fact label="Nama Pemesan" value={order.name} />
    <Fact label="Nomor Handphone" value={order.handphoneNumber} />
    <Fact label="Wilayah" value={order.region} />
    <Fact label="Kota" value={order.city} />
    <Fact label="Kecamatan" value={order.kec} />
    <LineHorizontal />
    <Heading text="* Syarat dan Ketentuan" />
    <Text size12>• Harga dapat berubah sewaktu - waktu</Text>
    <CardPrice title="* Estimasi harga" price={price} button="LANJUT" />
  </ScrollView>
)

const Heading = ({ text }: { text: string }) => (
  <Text bold size14 black role="heading">
    {text}
  </Text>
)

const Fact = ({ label, value }: { label: string; value?: number | string }) => (
  <View>
    <Text size12 gray>
      {label}
    </Text>
    <Text size14 black>
      {value}
    </Text>
  </View>
)

const Product = ({ type, name, quantity }: { type?: string; name?: string; quantity?: number | string }) => (
  <>
    <Fact label="Tipe Produk" value={type} />
    <View style={styles.row}>
      <View style={styles.name}>
        <Fact label="Nama Produk" value={name} />
      </View>
      <View style={appStyles.flex1}>
        <Fact label="Jumlah" value={quantity} />
      </View>
    </View>
    <LineHorizontal />
  </>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  page: { gap: gutter.small, padding: gutter.base },
  row: { flexDirection: 'row', gap: gutter.base },
  name: { flex: 2 },
})
