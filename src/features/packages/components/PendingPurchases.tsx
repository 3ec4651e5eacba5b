import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { usePendingPackagePaymentQuery } from '@/data/queries/transactions'
import type { ContractServicePendingPayment } from '@/data/records/packages'
import { formatPrice } from '@/helpers/numbers'
import { BaseTouch } from '@/ui/BaseTouch'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { NamedIcon } from '@/ui/NamedIcon'
import { TimerPendingPayment } from '@/ui/TimerPendingPayment'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { updateContractService } from '../flow'
import { payingPage, wholePrice } from '../rules'

export const usePendingPurchases = () => {
  const { data, refetch, dataUpdatedAt } = usePendingPackagePaymentQuery()
  const purchases: ContractServicePendingPayment[] = !data ? [] : Array.isArray(data) ? data : [data]
  return { purchases, refetch, answeredAt: dataUpdatedAt }
}

/** Goes on where the purchase stopped. */
async function handlePendingPaymentContractService({
  payment,
  transaction_id,
  type,
  contract_service_group_name,
}: ContractServicePendingPayment) {
  const data = { package_group_name: contract_service_group_name, package_group_price: payment?.price }
  await updateContractService({ payment, transaction_id, type, data })
  const page = payingPage(type)
  if (page) RootNavigation.navigate(page)
}

interface Props {
  /** What follows below. */
  heading: string
}

/** Purchases that wait for their money. */
export function PendingPurchases({ heading }: Props) {
  const { purchases, answeredAt } = usePendingPurchases()
  if (!purchases.length) return null
  return (
    <View style={styles.block}>
      <Text bold size16 black role="heading" aria-level={2}>
        Pembelian dalam Proses
      </Text>
      {purchases.map((purchase) => (
        <BaseTouch
          key={purchase.transaction_id}
          onPress={() => handlePendingPaymentContractService(purchase)}
          style={styles.card}
        >
          <Img name="tileMenuContractService" style={styles.picture} />
          <View style={styles.grow}>
            <View style={styles.row}>
              <Text semibold size14 black style={styles.grow}>
                {purchase.contract_service_group_name || '-'}
              </Text>
              <NamedIcon name="chevron_right" size={20} />
            </View>
            <Text size14 main semibold>
              {formatPrice(wholePrice(purchase.payment?.price) ?? 0, undefined, '0')}
            </Text>
            <TimerPendingPayment
              initialSeconds={purchase.payment?.countdown ?? 0}
              lastUpdate={answeredAt}
              style={styles.timer}
            />
          </View>
        </BaseTouch>
      ))}
      <View style={styles.line} />
      <Text bold size16 black role="heading" aria-level={2}>
        {heading}
      </Text>
    </View>
  )
}

const { gutter, rounded } = appMetrics
const { white, softGray } = appColors.collection

const styles = StyleSheet.create({
  block: { gap: 12, marginHorizontal: gutter.base },
  card: {
    ...appStyles.boxShadowSoft,
    flexDirection: 'row',
    gap: 12,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: white,
  },
  picture: { width: 44, height: 44 },
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: gutter.small },
  timer: { alignSelf: 'flex-start', marginTop: gutter.small, paddingHorizontal: gutter.small },
  line: { height: 1, marginTop: gutter.extraSmall, backgroundColor: softGray },
})
