import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { Quantity } from '@/ui/products/Quantity'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { priceOf, type SparepartRow } from './ListSpareparts'

interface DetailSparepartsProps {
  data: SparepartRow & { motor_type?: string[]; description?: string }
  qty: number
  handleQtyMin?: () => void
  handleQtyPlus?: () => void
}

/** The details of a spare part, and the quantity to order. */
export const DetailSpareparts = ({ data, qty, handleQtyMin, handleQtyPlus }: DetailSparepartsProps) => (
  <View style={styles.blocks}>
    <View testID="detailSpareparts_id_9hr7i3tl" style={styles.block}>
      <Text semibold size20 black role="heading">
        {data.name ?? 'Name Sparepart'}
      </Text>
      <Text size13 gray>
        {data.part_number}
      </Text>
      <Text size16 main>
        {priceOf(data)}
      </Text>
    </View>
    <Block id="detailSpareparts_id_9hch341d" title="Tipe Motor">
      {data.motor_type?.length ? (
        data.motor_type.map((type) => <Text key={type} size13>{`●  ${type}`}</Text>)
      ) : (
        <Text size13>-</Text>
      )}
    </Block>
    <Block id="detailSpareparts_id_gme9dvl6" title="Deskripsi">
      <Text size13>{data.description || '-'}</Text>
    </Block>
    <View testID="detailSpareparts_id_rou6huhv" style={[styles.block, styles.row]}>
      <Text semibold size14 black style={appStyles.flex1}>
        Jumlah Order
      </Text>
      <Quantity qty={qty} handleMinus={handleQtyMin} handlePlus={handleQtyPlus} />
    </View>
    <View testID="detailSpareparts_id_mw7ml41z" style={styles.notes}>
      <Text size12>* Harga dapat berubah sewaktu-waktu</Text>
      <Text size12>* Harga menyesuaikan daerah masing-masing</Text>
    </View>
  </View>
)

const Block = ({ id, title, children }: { id: string; title: string; children: ReactNode }) => (
  <View testID={id} style={styles.block}>
    <Text semibold size14 black>
      {title}
    </Text>
    {children}
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  blocks: { gap: gutter.small },
  block: { gap: gutter.extraSmall, padding: gutter.base, backgroundColor: appColors.collection.white },
  row: { flexDirection: 'row', alignItems: 'center' },
  notes: { paddingHorizontal: gutter.base },
})
