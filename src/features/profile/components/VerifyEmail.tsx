import { StyleSheet } from 'react-native'
import { alert, errorTexts } from '@/data/popups'
import { Button } from '@/ui/kit/Button'
import type { useEmailVerificationMutation } from '../api/email'

const OPEN_MAIL = 'Silakan buka email kamu untuk verifikasi'

interface Props {
  /** The page's own, which remembers a sent mail for as long as the page is there. */
  mail: ReturnType<typeof useEmailVerificationMutation>
}

/** Has a mail sent that proves the address. */
export function VerifyEmail({ mail: { mutateAsync, isSuccess } }: Props) {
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
