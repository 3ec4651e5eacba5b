import { StyleSheet, View } from 'react-native'
import { FETCH } from '@/data/fetch'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { alert, errorTexts } from '@/data/popups'
import { useAppSelector } from '@/data/store'
import { profileSelector } from '@/data/store/selectors'
import { formatPrice } from '@/helpers/numbers'
import { Button } from '@/ui/buttons/Button'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'
import { isWalletLinked } from '../rules/bill'

/** What is in the wallet, or the way to link it. */
export function WalletRow({ navigation }: { navigation: ScreenNavigation }) {
  const profile = useAppSelector(profileSelector.getProfileData)
  const link = async () => {
    try {
      const { data } = await FETCH.orvelPayLink(
        { requestName: 'connectOrvelPay', showLoading: true, loadingType: 'block' },
        { source_page: 'home', params: null },
      )
      if (!data?.url) throw new Error('Halaman OrvelPay belum bisa dibuka')
      navigation.navigate('OrvelPayContainer', { url: data.url, backTo: 'Dashboard' })
    } catch (error) {
      alert('Info', errorTexts(error).text, 'iconImportant')
    }
  }
  if (!isWalletLinked(profile))
    return (
      <View style={styles.row}>
        <Img name="orvelpay-horizontal" resizeMode="contain" style={styles.logo} />
        <Button bordered small text="Hubungkan" onPress={link} style={styles.link} />
      </View>
    )
  return (
    <View style={styles.row}>
      <Img name="iconOrvelPay" resizeMode="contain" style={styles.icon} />
      <View style={styles.balance}>
        <Text size12>Total Saldo OrvelPay</Text>
        <Text bold size16 black>
          {formatPrice(profile?.account_orvelpay?.balance ?? '0')}
        </Text>
      </View>
      <SvgIcon name="whiteArrowRight" />
    </View>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: gutter.base,
    minHeight: 64,
    margin: gutter.base,
    paddingHorizontal: gutter.base,
    borderWidth: 1,
    borderColor: appColors.collection.softGray,
    borderRadius: rounded.large,
  },
  logo: { width: 120, height: 32 },
  icon: { width: 33, height: 33 },
  balance: { flex: 1 },
  link: { alignSelf: 'center' },
})
