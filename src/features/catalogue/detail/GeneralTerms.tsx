import { StyleSheet, View } from 'react-native'
import { useStaticTNC } from '@/data/queries/staticTnc'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { Text } from '@/ui/kit/Text'
import { appMetrics } from '@/ui/theme'
import { priceDate } from './PhotoAndPrice'

/** General terms for all motorcycles, and the date of this one's price. */
export function GeneralTerms({ motor }: { motor: MotorCatalogProduct }) {
  const date = priceDate(motor)
  const lines = [...useStaticTNC('h1'), ...(date ? [`Data Terupdate ${date}`] : [])]
  return (
    <View style={styles.lines}>
      {lines.map((line) => (
        <Text key={line} size11>
          <Text bold size11>
            *{' '}
          </Text>
          {line}
        </Text>
      ))}
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({ lines: { gap: gutter.extraSmall, paddingHorizontal: gutter.base } })
