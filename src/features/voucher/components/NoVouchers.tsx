import { View } from 'react-native'
import { EmptyList } from '@/ui/fallbacks/EmptyList'

/** A category or brand without deals. */
export const NoVouchers = ({ name }: { name?: string }) => (
  <View style={{ minHeight: 320, justifyContent: 'center' }}>
    <EmptyList
      iconName="iconEmptyMagnifierGlass"
      iconType="png"
      textEmpty={`Maaf, belum ada voucher ${name ? `${name} ` : ''}tersedia`}
    />
  </View>
)
