import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'
import { ProviderLogo } from './ProviderLogo'
import type { TopupProvider } from './useEmoney'

interface Props {
  label: string
  wallet?: TopupProvider
  /** The list is open beneath. */
  isOpen?: boolean
  onPress: () => void
}

/** The chosen e-wallet, and the way to choose another one. */
export const WalletButton = ({ label, wallet, isOpen = false, onPress }: Props) => (
  <BaseTouch accessibilityLabel={wallet ? `${label}: ${wallet.name}` : label} onPress={onPress} style={styles.button}>
    <View style={styles.texts}>
      <Text size12>{label}</Text>
      <View style={styles.choice}>
        <ProviderLogo image={wallet?.image} size={24} />
        <Text semibold size14 black={Boolean(wallet)} gray={!wallet}>
          {wallet?.name ?? label}
        </Text>
      </View>
    </View>
    <View style={isOpen && styles.up}>
      <SvgIcon name="iconBottomArrow" />
    </View>
  </BaseTouch>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: appMetrics.gutter.small,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.softGray,
  },
  texts: { flex: 1, gap: appMetrics.gutter.extraSmall },
  choice: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: appMetrics.gutter.small },
  up: { transform: [{ rotate: '180deg' }] },
})
