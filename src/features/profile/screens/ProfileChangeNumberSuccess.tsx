import { useEffect } from 'react'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { usePageBack } from '@/ui/pages/usePageBack'
import { profileChanged } from '../api/progress'
import { useProfileDetail } from '../form/useProfileDetail'
import { openProfile } from '../openProfile'

/** The account has its new number, and every page shows it. */
export function ProfileChangeNumberSuccess() {
  useEffect(() => void profileChanged(), [])
  // Which profile page comes next depends on its form.
  useProfileDetail()
  const finish = () => openProfile({ edit: true })
  // There is no way back to the form.
  usePageBack(finish)
  return (
    <ConfirmationTemplate
      imgName="iconDone"
      title="Nomor Handphone berhasil di ubah"
      description="Selamat nomor handphone kamu sudah berhasil di ubah."
      footerOptions={{ button: [{ text: 'SELESAI', full: true, onPress: finish }] }}
    />
  )
}
