import { StyleSheet, View } from 'react-native'
import { formatPrice } from '@/helpers/numbers'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appMetrics, appStyles } from '@/ui/theme'

export interface SparepartRow {
  name?: string
  part_number?: string
  price?: number
}

export const priceOf = ({ price }: SparepartRow) => formatPrice(typeof price === 'number' ? price : 0)

/** A spare part in a list. */
export const ListSpareparts = ({ data, handlePress }: { data: SparepartRow; handlePress?: () => void }) => (
  <BaseTouch testID="listSpareparts_id_h3x08a1l" onPress={handlePress} style={styles.row}>
    <View style={appStyles.flex1}>
      <Text semibold size16 black>
        {data.name ?? 'Name Sparepart'}
      </Text>
      <Text size12 gray>
        {data.part_number}
      </Text>
      <Text size14 main>
        {priceOf(data)}
      </Text>
    </View>
    <SvgIcon name="arrowright" />
  </BaseTouch>
)

const styles = StyleSheet.create({
  row: {
    ...appStyles.borderBottomSoft,
    flexDirection: 'row',
    alignItems: 'center',
    gap: appMetrics.gutter.base,
    paddingVertical: 12,
  },
})
