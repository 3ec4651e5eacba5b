import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { Text } from '@/ui/kit/Text'
import { Grid } from '@/ui/layout/Grid'
import { Img } from '@/ui/pictures/Img'
import { appMetrics, appStyles } from '@/ui/theme'
import { VoucherBrandSkeleton } from '@/ui/waiting/VoucherBrandSkeleton'
import { NoVouchers } from '../components/NoVouchers'

interface Brand {
  id: number
  name: string
  image: string
}

interface Props<Item extends Brand> {
  query: { isFetching: boolean; error: unknown; refetch: () => unknown }
  /** None: there is no answer yet. */
  brands?: Item[]
  /** What there is none of. */
  name?: string
  onPress: (brand: Item) => void
}

/** Brands or partners to choose from, three side by side. */
export function BrandGrid<Item extends Brand>({ query, brands, name = '', onPress }: Props<Item>) {
  if (query.isFetching && !brands)
    return (
      <View style={styles.waiting}>
        <VoucherBrandSkeleton />
        <VoucherBrandSkeleton />
      </View>
    )
  if (!brands) return query.error ? <LoadFailed error={query.error} onRetry={query.refetch} /> : null
  if (!brands.length) return <NoVouchers name={name} />
  return (
    <Grid columns={3} gap={GAP}>
      {brands.map((brand) => (
        <BaseTouch key={brand.id} accessibilityLabel={brand.name} onPress={() => onPress(brand)} style={styles.card}>
          <Img isURL name={brand.image} resizeMode="contain" alt="" style={styles.logo} />
          <Text bold size12 black center numberOfLines={2}>
            {brand.name}
          </Text>
        </BaseTouch>
      ))}
    </Grid>
  )
}

const { gutter, screenWidth } = appMetrics
const GAP = 12
const CELL = Math.floor((screenWidth - 2 * gutter.base - 2 * GAP) / 3)
const LOGO = CELL - 2 * gutter.large

const styles = StyleSheet.create({
  // The skeleton brings the page's inset along.
  waiting: { marginHorizontal: -gutter.base },
  card: {
    ...appStyles.card,
    flexGrow: 1,
    minHeight: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gutter.small,
    padding: gutter.small,
  },
  logo: { width: LOGO, height: LOGO },
})
