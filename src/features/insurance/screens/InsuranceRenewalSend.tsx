import type { ScreenProps } from '@/data/navigation/feature'
import { Result } from '../components/Result'
import type { RenewalResultParams } from '../params'
import { endRenewal } from '../renewal/endRenewal'

export const InsuranceRenewalSend = ({ navigation, route: { params } }: ScreenProps<RenewalResultParams>) => (
  <Result
    imgName={params?.imgName ?? 'iconClaimSuccess'}
    title={params?.title ?? 'Data Berhasil dikirim'}
    description={params?.description ?? 'Data kamu akan kami verifikasi untuk proses perpanjangan asuransi.'}
    size={0.55}
    onLeave={async () => navigation.navigate('InsuranceDetail', await endRenewal(params?.id))}
  />
)
