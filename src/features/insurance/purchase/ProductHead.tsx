import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { InsuranceProduct } from '@/data/records/insurance'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

interface Props {
  /** "Asuransi motor" ... */
  caption: string
  product?: Pick<InsuranceProduct, 'product_name' | 'product_image'> | null
  /** Below the name. */
  children?: ReactNode
}

/** Which insurance it is, with its insurer's logo. */
export const ProductHead = ({ caption, product, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.text}>
      <Text size12>{caption}</Text>
      <Text bold size16 black>
        {product?.product_name}
      </Text>
      {children}
    </View>
    {product?.product_image ? (
      <Img uri={product.product_image} resizeMode="contain" style={styles.logo} />
    ) : (
      <Img name="insurance-default" resizeMode="contain" style={styles.standIn} />
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: appMetrics.gutter.base },
  text: { flex: 1, gap: 2 },
  logo: { width: 50, height: 50 },
  // It has room at its sides, and stands where a logo would.
  standIn: { width: 80, height: 50, marginHorizontal: -15 },
})
