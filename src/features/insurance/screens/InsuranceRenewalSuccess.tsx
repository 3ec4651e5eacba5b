import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { RenewalTarget } from '@/data/records/insurance'
import { NavType } from '@/helpers/enums'
import type { Amount } from '@/helpers/numbers'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'
import { payRenewal } from '../api/renewal'
import { keepRenewal, motorIdOf, questionOf, renewalRecord } from '../renewal/record'

interface Texts {
  imgName?: string
  title?: string
  description?: string
}

export type RenewalResultParams =
  | (Texts & {
      /** The motorcycle whose insurances come next. */
      id?: number | string
    })
  | undefined

export type RenewalVerifiedParams = (Texts & RenewalTarget & { value_of_renewal?: Amount }) | undefined

interface ResultProps {
  given?: Texts
  texts: Required<Texts>
  width: number
  onPress: () => unknown
}

const Result = ({ given, texts, width, onPress }: ResultProps) => (
  <ConfirmationTemplate
    imgName={given?.imgName ?? texts.imgName}
    imgStyle={{ width, height: width }}
    title={given?.title ?? texts.title}
    description={given?.description ?? texts.description}
    footerTransparent
    footerOptions={{ button: [{ text: 'Lanjut', full: true, onPress }] }}
  />
)

const { screenWidth } = appMetrics

/** The renewal is over: the record goes, and the motorcycle's insurances tell how it went. */
async function finish(navigation: ScreenNavigation, given: number | string | undefined, isReset: boolean) {
  const record = renewalRecord()
  const id = given ?? motorIdOf(record)
  const { type } = questionOf(record)
  const params = id ? { id, ...(type && { tabIndex: type === 'mv' ? 1 : 0 }) } : undefined
  await keepRenewal({})
  if (!isReset) return navigation.navigate('InsuranceDetail', params)
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'InsuranceDetail'],
    nextParams: params ?? {},
    customIndex: 1,
  })
}

export const InsuranceRenewalSuccess = ({ navigation, route }: ScreenProps<RenewalResultParams>) => (
  <Result
    given={route.params}
    width={screenWidth * 0.8}
    texts={{
      imgName: 'iconPaymentSuccess',
      title: 'Pembayaran Terkonfirmasi',
      description: 'Selamat! Asuransi kamu telah berhasil diperpanjang',
    }}
    onPress={() => finish(navigation, route.params?.id, true)}
  />
)

export const InsuranceRenewalSend = ({ navigation, route }: ScreenProps<RenewalResultParams>) => (
  <Result
    given={route.params}
    width={screenWidth * 0.55}
    texts={{
      imgName: 'iconClaimSuccess',
      title: 'Data Berhasil dikirim',
      description: 'Data kamu akan kami verifikasi untuk proses perpanjangan asuransi.',
    }}
    onPress={() => finish(navigation, route.params?.id, false)}
  />
)

/** Opened by the message that the data was verified. */
export function InsuranceRenewalVerified({ navigation, route }: ScreenProps<RenewalVerifiedParams>) {
  const { imgName, title, description, ...target } = route.params ?? {}
  const pay = async () => {
    const { value_of_renewal = null } = target
    const request = {
      type_epayment: target.type_epayment ?? null,
      user_motorcycle_insurance_renewal_id: target.user_motorcycle_insurance_renewal_id ?? null,
      user_motorcycle_id: target.user_motorcycle_id ?? null,
      engine_number: target.engine_number ?? null,
      type: target.type ?? null,
    }
    try {
      const payment = await payRenewal({ ...request, value_of_renewal })
      await keepRenewal({ ...request, payment })
    } catch (error) {
      return defaultError(error)
    }
    navigation.navigate('InsuranceRenewalPayment')
  }
  return (
    <Result
      given={{ imgName, title, description }}
      width={screenWidth * 0.55}
      texts={{
        imgName: 'iconPaymentSuccess',
        title: 'Data berhasil di verifikasi',
        description: 'Silakan lanjut untuk melakukan pembayaran',
      }}
      onPress={pay}
    />
  )
}
