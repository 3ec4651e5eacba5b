import { StyleSheet, View } from 'react-native'
import type { HotlineOrderRecord, HotlinePartLine } from '@/data/records/orders'
import { isTivaro } from '@/device/build'
import { formatDate } from '@/helpers/dates'
import type { Amount } from '@/helpers/numbers'
import { Accordion } from '@/ui/Accordion'
import { FoldabSegmentV2 } from '@/ui/FoldabSegmentV2'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { partProgress, trackerStatuses } from '../rules'
import { Fact, orderCardStyles as look } from './parts'

/** A motorcycle on its way to its owner. */
export interface MotorTrackingItem {
  no_spk?: string
  motor_type?: string
  engine_number?: string
  estimated_delivery_date?: string
  qty?: Amount
  /** The texts of each step, by its name. */
  tracker?: Record<string, unknown> | null
}

interface Shared {
  /** 0 among the activities, 1 and 2 in a search. */
  cardType?: number
  /** Each part tells how far it has come. */
  hasProgressBar?: boolean
  iconLeft?: string
  /** "Butuh Bantuan?", under parts in the first of the searches. */
  onPressMoreHelp?: () => unknown
  hideMoreHelp?: boolean
}

export type CardHotlineProps = Shared &
  (
    | { dataType: 'trackingMotor'; itemData: MotorTrackingItem }
    | { dataType?: 'trackingHo' | 'trackingHO'; itemData: HotlineOrderRecord }
  )

/** One order that is followed: parts by the number of their order, a motorcycle by its order letter. */
export function CardHotline({
  cardType = -1,
  iconLeft = 'iconOrder',
  hasProgressBar,
  onPressMoreHelp,
  hideMoreHelp,
  ...order
}: CardHotlineProps) {
  if (![0, 1, 2].includes(cardType)) return null
  const isSearch = cardType > 0
  if (order.dataType === 'trackingMotor') return <MotorOrder {...order.itemData} isSearch={isSearch} />
  const help = cardType === 1 && !hideMoreHelp ? onPressMoreHelp : undefined
  return <PartsOrder order={order.itemData} {...{ isSearch, iconLeft, hasProgressBar, help }} />
}

interface PartsOrderProps extends Pick<Shared, 'iconLeft' | 'hasProgressBar'> {
  order: HotlineOrderRecord
  isSearch: boolean
  help?: () => unknown
}

function PartsOrder({ order, isSearch, iconLeft, hasProgressBar, help }: PartsOrderProps) {
  const { orderNumber, engineNumber, sparepart } = order
  if (!orderNumber && !isSearch) return null
  const salesNumber = order.sales_order_number || order.salesOrderNumber
  return (
    <View style={look.card}>
      {isSearch ? null : (
        <View style={look.header}>
          <Text size14 black>
            No. Mesin : <Text bold>{engineNumber || '-'}</Text>
          </Text>
        </View>
      )}
      <Heading icon={iconLeft} text={`No. PO : ${orderNumber ?? ''}`} />
      {isTivaro && !isSearch && salesNumber ? <Heading icon={iconLeft} text={`No. Order : ${salesNumber}`} /> : null}
      {sparepart?.map((part, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same part may be ordered twice
        <View key={at} style={[styles.part, at + 1 < sparepart.length && appStyles.borderBottomSoft]}>
          {hasProgressBar ? <Progress prosen={part.prosen} /> : null}
          <Part part={part} dealer={order.dealer} />
        </View>
      ))}
      {help ? <Button full bordered text="Butuh Bantuan?" onPress={help} style={styles.help} /> : null}
    </View>
  )
}

const Heading = ({ icon, text }: { icon?: string; text: string }) => (
  <View style={styles.heading}>
    <SvgIcon name={icon} />
    <Text semibold size14 black style={look.fill}>
      {text}
    </Text>
  </View>
)

function Progress({ prosen }: Pick<HotlinePartLine, 'prosen'>) {
  // Nothing done yet is said here, too.
  const progress = partProgress(String(prosen ?? ''))
  if (!progress) return null
  const { isDone, label, percent } = progress
  return (
    <View style={[look.row, styles.progress]}>
      <SvgIcon name={isDone ? 'iconDone' : 'IconProcess'} />
      <View style={look.fill}>
        <Text semibold size14 black>
          {label}
        </Text>
        <View style={[look.row, styles.centred]}>
          <View role="progressbar" aria-valuenow={percent} style={styles.track}>
            <View style={[styles.done, { width: `${percent}%`, backgroundColor: isDone ? '#33985b' : '#FFB253' }]} />
          </View>
          <Text size12>{`${prosen}%`}</Text>
        </View>
      </View>
    </View>
  )
}

const Part = ({ part, dealer }: { part: HotlinePartLine } & Pick<HotlineOrderRecord, 'dealer'>) => (
  <>
    <Fact label="Nama Dealer" value={dealer?.dealerName} />
    <Fact label="Nama Dealer (Pengambilan/Indent)" value={dealer?.dealerAddress} />
    <View style={[look.row, styles.centred]}>
      <Fact label="Estimasi Sampai" value={part.estimationDateArrival} style={look.fill} />
      <SvgIcon name="iconCalender" />
    </View>
    <View style={look.row}>
      <Fact label="Nomor Produk" value={part.sparepartCode} style={look.fill} />
      <Fact label="Jumlah" value={part.qty} />
    </View>
    <Fact label="Nama Part" value={part.sparepartName} />
  </>
)

function MotorOrder({ isSearch, ...motor }: MotorTrackingItem & { isSearch: boolean }) {
  const { no_spk, motor_type, engine_number, estimated_delivery_date: delivery, qty } = motor
  const title = (
    <Text size14 black style={look.fill}>
      No. SPK : <Text bold>{no_spk || '-'}</Text>
    </Text>
  )
  if (isSearch)
    return (
      <Accordion title={title} style={look.card}>
        <View style={look.container}>
          <SvgIcon name="cartRed" />
          <View style={look.fill}>
            <Text bold size14 black>
              {motor_type || 'All New MOtor Velmo'}
            </Text>
            {qty ? <Text size12>{qty}</Text> : null}
          </View>
        </View>
      </Accordion>
    )
  return (
    <Accordion title={title} style={look.card}>
      <View style={styles.part}>
        <Text bold size13 black>
          Detail Motor
        </Text>
        <Fact label="Tipe Motor" value={motor_type} />
        <Fact label="No. Mesin" value={engine_number} />
        <Fact label="Estimasi Pengiriman" value={delivery && formatDate(delivery, 'DD MMMM YYYY')} />
        <FoldabSegmentV2 title="Detail Status Pesanan" titleStyle={styles.fold}>
          {trackerStatuses(motor.tracker).map(({ id, status }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a step may say the same twice
            <View key={`${id}-${at}`} style={[look.row, styles.centred]}>
              <SvgIcon name="iconDone" />
              <Text size14 black style={look.fill}>
                {status}
              </Text>
            </View>
          ))}
        </FoldabSegmentV2>
      </View>
    </Accordion>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: gutter.small, padding: gutter.base, paddingBottom: 0 },
  part: { gap: 12, padding: gutter.base },
  centred: { alignItems: 'center' },
  progress: { gap: gutter.small },
  track: {
    width: 171,
    height: 8,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: appColors.collection.softGray,
  },
  done: { height: 8, borderRadius: 4 },
  fold: { fontSize: 13 },
  help: { margin: gutter.base, marginTop: 0 },
})
