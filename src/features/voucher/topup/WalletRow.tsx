import { StyleSheet } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'
import { ProviderLogo } from './ProviderLogo'
import type { TopupProvider } from './useEmoney'

export const WalletRow = ({ wallet, onPress }: { wallet: TopupProvider; onPress: () => void }) => (
  <BaseTouch onPress={onPress} style={styles.row}>
    <ProviderLogo image={wallet.image} size={28} />
    <Text semibold size14 black>
      {wallet.name}
    </Text>
  </BaseTouch>
)

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: appMetrics.gutter.base,
    borderTopWidth: 1,
    borderTopColor: appColors.collection.newSoftGray,
  },
})
