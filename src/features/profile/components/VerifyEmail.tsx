import { StyleSheet } from 'react-native'
import { alert, errorTexts } from '@/data/popups'
import { Button } from '@/ui/kit/Button'
import { useEmailVerificationMutation } from '../api/email'

const OPEN_MAIL = 'Silakan buka email kamu untuk verifikasi'

/** Has a mail sent that proves the address. */
export function VerifyEmail() {
  const { mutateAsync, isSuccess } = useEmailVerificationMutation()
  const send = async () => {
    if (isSuccess) return alert('Email Telah Terkirim', OPEN_MAIL)
    try {
      await mutateAsync()
      alert('Email Terkirim', OPEN_MAIL, 'iconDone')
    } catch (failure) {
      alert('Terjadi kesalahan', errorTexts(failure).text)
    }
  }
  return <Button small bordered light={isSuccess} text="Kirim Email Verifikasi" onPress={send} style={styles.verify} />
}

const styles = StyleSheet.create({ verify: { alignSelf: 'flex-end', marginTop: 12 } })
