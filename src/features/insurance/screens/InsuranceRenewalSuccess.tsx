import type { ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'
import { Result } from '../components/Result'
import type { RenewalResultParams } from '../params'
import { endRenewal } from '../renewal/endRenewal'

export const InsuranceRenewalSuccess = ({ navigation, route: { params } }: ScreenProps<RenewalResultParams>) => (
  <Result
    imgName={params?.imgName ?? 'iconPaymentSuccess'}
    title={params?.title ?? 'Pembayaran Terkonfirmasi'}
    description={params?.description ?? 'Selamat! Asuransi kamu telah berhasil diperpanjang'}
    onLeave={async () =>
      customNavigate(navigation, {
        navType: NavType.RESET,
        nextPage: ['Dashboard', 'InsuranceDetail'],
        nextParams: (await endRenewal(params?.id)) ?? {},
      })
    }
  />
)
