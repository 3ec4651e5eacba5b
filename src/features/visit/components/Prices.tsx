import { StyleSheet, View } from 'react-native'
import type { BookingRecord } from '@/data/records/booking'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { PriceList } from '@/ui/paying/PriceList'
import { appMetrics } from '@/ui/theme'
import { withVisitFee } from '../rules/booking'

/** What the service costs, group by group. */
export function Prices({ booking }: { booking: BookingRecord }) {
  const groups = withVisitFee(Array.isArray(booking.prices) ? booking.prices : [], booking, true)
  if (!groups.length) return null
  return (
    <View style={styles.groups}>
      {groups.map(({ title, data = [] }, index) => (
        <PriceList
          key={`${title}${index}`}
          title="Rincian Harga"
          data={data.map(({ min, is_final, is_percentage, ...line }) => ({
            ...line,
            min: normalizeBoolean(min),
            is_final: normalizeBoolean(is_final),
            is_percentage: normalizeBoolean(is_percentage),
          }))}
          priceFormating={formatPrice}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ groups: { gap: appMetrics.gutter.large } })
