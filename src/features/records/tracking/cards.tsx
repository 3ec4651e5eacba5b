import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DocumentStatusRecord, IndentOrderItem } from '@/data/records/tracking'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

const Header = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.header}>
    <Text size14 black>
      {label} <Text bold>{value}</Text>
    </Text>
  </View>
)

interface FactProps {
  label: string
  value?: string
  color?: string
}

const Fact = ({ label, value, color }: FactProps) => (
  <View style={appStyles.flex1}>
    <Text size12 style={color ? { color } : undefined}>
      {label}
    </Text>
    <Text semibold size14 black>
      {value || '-'}
    </Text>
  </View>
)

/** For each type of motorcycle in an order (SPK): how many are in progress, and how many were sent. */
export const CardSpk = memo(({ itemData, noSpk }: { itemData: IndentOrderItem[]; noSpk?: string }) =>
  noSpk ? (
    <View style={styles.card}>
      <Header label="No. Spk :" value={noSpk} />
      {itemData.map(({ motor_type, qty, status }, index) => (
        <View key={index} style={styles.block}>
          <View style={styles.row}>
            <Fact label="Tipe Motor" value={motor_type} />
            <Fact label="Jumlah Pesanan" value={`${qty ?? 0} item`} />
          </View>
          <View style={styles.row}>
            <Fact label="Diproses" color="#FFAA00" value={`${status?.on_process ?? 0} item`} />
            {Number(status?.done) > 0 ? <Fact label="Dikirim" color="#8FDE51" value={`${status?.done} item`} /> : null}
          </View>
        </View>
      ))}
    </View>
  ) : null,
)

const DocumentStatus = ({ name, status }: { name: string; status: DocumentStatusRecord['stnk'] }) => (
  <View style={[styles.row, styles.centred]}>
    <SvgIcon name={status?.status_code ? 'iconDone' : 'iconTimeProcess'} />
    <Text size14 black style={appStyles.flex1}>{`${name} ${status?.status_text ?? '-'}`}</Text>
  </View>
)

/** The status of a motorcycle's two documents, STNK and BPKB. */
export const CardBpkb = memo(({ itemData, headerText }: { itemData: DocumentStatusRecord; headerText: string }) => (
  <View style={styles.card}>
    <Header label="No. Mesin :" value={headerText} />
    <View style={styles.block}>
      <Fact label="Jenis Motor" value={itemData.motor_type} />
      <DocumentStatus name="STNK" status={itemData.stnk} />
      <View style={appStyles.borderTopSoft} />
      <DocumentStatus name="BPKB" status={itemData.bpkb} />
    </View>
  </View>
))

const { gutter } = appMetrics
const { verySoftGray } = appColors.collection

const styles = StyleSheet.create({
  card: { ...appStyles.card, overflow: 'hidden' },
  header: { padding: gutter.base, backgroundColor: verySoftGray },
  block: { ...appStyles.borderBottomSoft, gap: 12, padding: gutter.base },
  row: { flexDirection: 'row', gap: gutter.small },
  centred: { alignItems: 'center' },
})
