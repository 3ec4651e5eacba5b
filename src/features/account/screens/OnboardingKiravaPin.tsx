import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/automation'
import type { ScreenProps } from '@/data/navigation/feature'
import { userAction } from '@/data/store/actions'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appColors, appMetrics } from '@/ui/theme'
import type { PinIntroParams } from '../params'

const INTRO = {
  havePIN: {
    picture: 'img-kiravapin-banner-in',
    lines: [
      'Kamu sudah membuat Kirava PIN di aplikasi Velmo lainnya.',
      'Silakan masuk dengan PIN yang sudah kamu buat sebelumnya.',
    ],
    button: 'Masuk',
  },
  noPIN: {
    picture: 'img-kiravapin-banner-create',
    lines: [
      'Tingkatkan kemudahan transaksi dan keamanan akun Anda dengan Kirava PIN.',
      'Buat sekarang juga!! Satu PIN untuk semua aplikasi Velmomu.',
    ],
    button: 'Buat Kirava PIN',
  },
}

/** Explains the PIN, until its button was pressed once on this phone. */
export function OnboardingKiravaPin({ route }: ScreenProps<PinIntroParams | undefined>) {
  const { type = 'havePIN', onFooterPress } = route.params ?? {}
  const { picture, lines, button } = INTRO[type]
  const goOn = async () => {
    await userAction.setDisableOnboardingKiravaPIN()
    onFooterPress?.()
  }

  return (
    <FormTemplate
      disableScroll
      headerOptions={{ title: 'Kirava PIN' }}
      footerOptions={{
        position: 'fixed',
        button: [
          { ...automationTesting.createAutomationProps('BtnNextKiravaPIN'), text: button, full: true, onPress: goOn },
        ],
      }}
    >
      <View style={styles.band}>
        <Text semibold size14 center style={styles.claim}>
          Kirava PIN, satu PIN untuk semua Aplikasi Velmo!
        </Text>
      </View>
      <View style={styles.body}>
        <Img name={picture} resizeMode="contain" style={styles.picture} />
        {lines.map((line) => (
          <Text key={line} size14 center>
            {line}
          </Text>
        ))}
      </View>
    </FormTemplate>
  )
}

const { gutter, screenWidth } = appMetrics
const WIDTH = screenWidth - 2 * gutter.base

const styles = StyleSheet.create({
  band: { padding: gutter.base, backgroundColor: appColors.collection.softYellow },
  claim: { color: appColors.collection.black },
  body: { flex: 1, alignItems: 'center', gap: gutter.base, padding: gutter.base },
  picture: { width: WIDTH, height: (WIDTH * 170) / 358, marginVertical: gutter.small },
})
