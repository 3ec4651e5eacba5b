import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BookingTypeValue } from '@/helpers/enums'
import { printVehicle } from '@/helpers/texts'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

interface InfoServiceV2Props {
  title?: string
  /** "rumah" for a service at home. */
  bookingType?: string
  torveName?: string
  torveAdress?: string
  /** The date, already formatted, as is `mileage`. */
  date?: string
  /** Only the hour and minute are shown. */
  time?: string
  vehicleNumber?: string
  motorType?: string
  destination?: string
  destinationDetail?: string
  mileage?: string
  issue?: string
  style?: StyleProp<ViewStyle>
}

/** A service booking at a glance: when, where, which motorcycle, and what is wrong with it. No page shows it yet. */
export function InfoService_v2({ title, bookingType, torveName, torveAdress, ...props }: InfoServiceV2Props) {
  const isHome = bookingType === BookingTypeValue.HOME
  const { destination, destinationDetail, issue } = props
  return (
    <View testID="infoServiceV2_id_m7d3xk9q" style={[styles.card, props.style]}>
      <Text semibold size14 black role="heading" aria-level={2}>
        {title}
      </Text>
      <View style={styles.row}>
        <IconText icon="iconCalender" text={props.date} />
        <IconText icon="iconTime" text={props.time?.slice(0, 5)} />
        <IconText icon="iconKM" text={props.mileage || '-'} />
      </View>
      <View style={styles.row}>
        <Entry label="Nomor Polisi" value={printVehicle(props.vehicleNumber)} style={styles.half} />
        <Entry label="Tipe Motor" value={props.motorType} style={styles.half} />
      </View>
      <Entry label={isHome ? 'Torve' : 'Lokasi Service'} value={torveName} detail={torveAdress} />
      {isHome && destination ? <Entry label="Alamat Rumah" value={destination} /> : null}
      {isHome && destinationDetail ? <Entry label="Detail Alamat" value={destinationDetail} /> : null}
      {issue ? <Entry label="Keluhan" value={issue} /> : null}
    </View>
  )
}

const IconText = ({ icon, text }: { icon: string; text?: string }) => (
  <View style={styles.iconText}>
    <SvgIcon name={icon} size={20} />
    <Text size14 softBlack>
      {text}
    </Text>
  </View>
)

interface EntryProps {
  label: string
  value?: string
  detail?: string
  style?: StyleProp<ViewStyle>
}

const Entry = ({ label, value, detail, style }: EntryProps) => (
  <View style={style}>
    <Text size12 style={styles.label}>
      {label}
    </Text>
    <Text size14 softBlack>
      {value}
    </Text>
    {detail ? (
      <Text size12 style={styles.label}>
        {detail}
      </Text>
    ) : null}
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  card: { gap: gutter.base },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: gutter.base },
  half: { flex: 1 },
  iconText: { flexDirection: 'row', alignItems: 'center', gap: gutter.small },
  label: { color: appColors.collectionV2.grayscale.var2 },
})
