import { StyleSheet, View } from 'react-native'
import { automationTesting } from '@/data/automation'
import type { ScreenProps } from '@/data/navigation/feature'
import { buildConfig } from '@/device/build'
import { isIos } from '@/device/constants'
import { AppVersion } from '@/ui/AppVersion'
import { BaseTouch } from '@/ui/BaseTouch'
import { useFormState } from '@/ui/Form'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appColors } from '@/ui/theme'
import { FormLogin } from '../components/FormLogin'
import { LoginHeader } from '../components/LoginHeader'
import { handleForgetPassword, handleLogin, handleLoginGoogle } from '../signIn'
import { useDeveloperTaps } from '../useDeveloperTaps'

const hasGoogle = !(isIos && buildConfig.hide.iosSocmedLogin)

/** Where everybody arrives who is signed out. */
export function UserLogin({ navigation }: ScreenProps) {
  const form = useFormState({ initialValues: { username: '', password: '' }, onSubmit: handleLogin })
  const handleToEnc = useDeveloperTaps({ from: 'login' })

  return (
    <BaseTemplate scrolling hideNetworkLog>
      <LoginHeader />
      <View style={styles.body}>
        <Text center size16 style={styles.intro}>
          {'Masukan nomor Handphone atau\nalamat Email Kamu untuk login'}
        </Text>
        <FormLogin form={form} forgetPassword={handleForgetPassword} />
        {hasGoogle ? <GoogleLogin /> : null}
        <RegisterLink onPress={() => navigation.navigate('UserRegister')} />
        <View style={styles.version}>
          <AppVersion onPress={handleToEnc} />
        </View>
      </View>
    </BaseTemplate>
  )
}

function GoogleLogin() {
  return (
    <>
      <Divider text="Atau masuk dengan sekali klik" />
      <BaseTouch aria-label="Masuk dengan Google" onPress={handleLoginGoogle} style={styles.google}>
        <SvgIcon name="googleWhite" />
      </BaseTouch>
    </>
  )
}

const Divider = ({ text }: { text: string }) => (
  <View style={styles.divider}>
    <View style={styles.line} />
    <Text size12>{text}</Text>
    <View style={styles.line} />
  </View>
)

const RegisterLink = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.register}>
    <Text size14>Tidak memiliki akun?</Text>
    <BaseTouch {...automationTesting.createAutomationProps('LoginGoToRegister')} onPress={onPress} style={styles.link}>
      <Text size14 semibold main style={styles.underlined}>
        Daftar
      </Text>
    </BaseTouch>
  </View>
)

const { google, softGray } = appColors.collection

const styles = StyleSheet.create({
  body: { flexGrow: 1, padding: 24 },
  intro: { marginBottom: 16 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 32, marginBottom: 16 },
  line: { flex: 1, height: 1, backgroundColor: softGray },
  google: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: google,
  },
  register: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginVertical: 16 },
  link: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 4 },
  underlined: { textDecorationLine: 'underline' },
  version: { justifyContent: 'flex-end', flexGrow: 1, paddingTop: 16 },
})
