import type { ScreenProps } from '@/data/navigation/feature'
import { Result } from '../components/Result'

const backToHome = ({ navigation }: ScreenProps) => ({
  buttonText: 'Kembali ke Beranda',
  onLeave: () => navigation.navigate('Landing'),
})

export const InsuranceClaimSuccess = (props: ScreenProps) => (
  <Result
    {...backToHome(props)}
    imgName="iconClaimSuccess"
    title="Terima kasih atas informasinya"
    description="Pengajuan klaim kamu sedang dalam proses. Kami akan menghubungi kamu kembali apabila diperlukan data tambahan."
  />
)

export const InsuranceClaimFailed = (props: ScreenProps) => (
  <Result
    {...backToHome(props)}
    imgName="iconClaimFailed"
    title="Pengajuan belum berhasil"
    description="Pengajuan klaim kamu lebih dari 5 hari dari tanggal pengajuan klaim."
  />
)
