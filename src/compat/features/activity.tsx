import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import type { CatalogOrderLine, CatalogOrderRecord } from '@/data/records/orders'
import { orderCardStyles as cardStyles, DealerFact, Fact } from '@/features/activity/components/cards/parts'
import { orderStatusIcon } from '@/helpers/trade/orders'
import { Button } from '@/ui/buttons/Button'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appMetrics, appStyles } from '@/ui/theme'

interface CardHistoryOrderDetailProps {
  itemData: CatalogOrderRecord
  /** Shows a button that opens the page of a part, if the part has a number. */
  isShowDetail?: boolean
}

/** An order with all details of its items. */
export function CardHistoryOrderDetail({ itemData: order, isShowDetail }: CardHistoryOrderDetailProps) {
  const lines = order.transaction_type === 'catalogue' ? (order.transaction_items ?? []) : [undefined]
  return (
    <View style={[cardStyles.card, styles.card]}>
      <View style={cardStyles.header}>
        <SvgIcon name="iconOrder" />
        <Text size14 black numberOfLines={1} style={cardStyles.fill}>
          No. Transaksi : <Text bold>{order.order_id}</Text>
        </Text>
      </View>
      <View style={[cardStyles.container, styles.status]}>
        <SvgIcon name={orderStatusIcon(order)} />
        <Text semibold size14 black>
          {order.transaction_status_name}
        </Text>
      </View>
      {lines.map((item, index) => (
        <Line key={index} order={order} item={item} isShowDetail={isShowDetail} />
      ))}
    </View>
  )
}

interface LineProps {
  order: CatalogOrderRecord
  item?: CatalogOrderLine
  isShowDetail?: boolean
}

function Line({ order, item, isShowDetail }: LineProps) {
  const { product_name, product_type, qty } = item ?? order
  const open = () => RootNavigation.navigate('OrderOnlineH3', { detail: item, data: order })
  return (
    <View style={cardStyles.container}>
      <SvgIcon name="cartRed" />
      <View style={cardStyles.column}>
        <Text style={cardStyles.text}>{product_name || '-'}</Text>
        <DealerFact workshop={order.workshop} />
        <View style={cardStyles.row}>
          <Fact label="Tipe Produk" style={cardStyles.fill} value={product_type} />
          <Fact label="Jumlah" value={qty} />
        </View>
        {item?.part_number ? (
          <>
            <Fact label="Part Number" lines={2} value={item.part_number} />
            {isShowDetail ? <Button full bordered text="Lihat Detail" onPress={open} /> : null}
          </>
        ) : null}
        {item?.notes ? <Fact label="Catatan" value={item.notes} /> : null}
      </View>
    </View>
  )
}

/** A finished service. Its price is a fixed text. */
export const CardService = () => (
  <BaseTemplate>
    <View style={cardStyles.container}>
      <SvgIcon name="iconDone" />
      <View style={[cardStyles.fill, styles.done]}>
        <Text semibold black>
          Servis telah selesai
        </Text>
        <View style={styles.priceRow}>
          <Text size12 black>
            Total harga servis
          </Text>
          <Text medium size12 main>
            Rp. 40.000
          </Text>
        </View>
      </View>
    </View>
  </BaseTemplate>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  card: { marginHorizontal: gutter.base, marginBottom: gutter.base },
  status: { alignItems: 'center', paddingBottom: 0 },
  done: { gap: gutter.base },
  priceRow: { ...appStyles.justifyContentSpaceBetween, flexDirection: 'row' },
})
