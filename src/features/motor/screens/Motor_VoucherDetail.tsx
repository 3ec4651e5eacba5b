import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenProps } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { printDate } from '@/helpers/dates'
import { VendorLogo } from '@/ui/cards/OfferPicture'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { Text } from '@/ui/kit/Text'
import { ContentTemplate } from '@/ui/pages/ContentTemplate'
import { appColors, appFonts, appMetrics } from '@/ui/theme'
import { useChooseRewardMutation } from '../api/rewards'
import type { RewardParams } from '../params'

/** One of the vouchers, to be taken. */
export function MotorVoucherDetailContainer({ navigation, route }: ScreenProps<RewardParams>) {
  const { voucherData, ...params } = route.params ?? {}
  const { mutateAsync: choose } = useChooseRewardMutation()
  useNeeded(navigation, voucherData?.id)
  if (!voucherData) return null

  const { name, image, logo, expiry_date, detail } = voucherData
  const take = blocking(async () => {
    try {
      await choose(voucherData.id)
      navigation.navigate('Motor_VoucherConfirm', { ...params, voucherData })
    } catch (error) {
      defaultError(error)
    }
  })

  return (
    <ContentTemplate
      headerMaxHeight={Math.round((appMetrics.screenWidth * 720) / 1280)}
      headerImgResizeMode="contain"
      headerOptions={{ title: name, back: true, image }}
      footerOptions={{ button: [{ text: 'Ambil', full: true, onPress: take }] }}
    >
      <View style={styles.body}>
        <View style={styles.row}>
          <Text bold size16 black style={styles.name}>
            {name}
          </Text>
          <VendorLogo logo={logo} />
        </View>
        <View style={[styles.row, styles.line]}>
          <Text size13>Digunakan sebelum</Text>
          <Text bold size13 black>
            {expiry_date ? printDate(expiry_date) : '-'}
          </Text>
        </View>
        {detail ? (
          <View>
            <Text semibold size14 black>
              Syarat & Ketentuan
            </Text>
            <HtmlRender html={detail} customFontStyle={styles.terms} />
          </View>
        ) : null}
      </View>
    </ContentTemplate>
  )
}

const { gutter } = appMetrics
const { newSoftGray, softblack } = appColors.collection

const styles = StyleSheet.create({
  body: { gap: gutter.base, padding: gutter.base },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: gutter.base },
  name: { flex: 1 },
  line: { paddingBottom: gutter.base, borderBottomWidth: 1, borderBottomColor: newSoftGray },
  terms: { fontFamily: appFonts.family.medium, fontSize: 13, lineHeight: 20, color: softblack },
})
