import { alert } from '@/data/popups'
import { usePerson } from '@/data/queries/usePerson'
import { buildConfig } from '@/device/system/build'
import { isIos } from '@/device/system/constants'
import { useSocialConnectMutation, useSocialDisconnectMutation } from '@/features/account'
import { ButtonSocMedLogin } from './ButtonSocMedLogin'

const hasGoogle = !(isIos && buildConfig.hide.iosSocmedLogin)

/** The link to an account at Google, where the edition has one. The older page also says what came of it. */
export function GoogleAccount({ saysDone = false }) {
  const { data: profile } = usePerson()
  const connect = useSocialConnectMutation()
  const disconnect = useSocialDisconnectMutation()
  const once = (change: () => void) => () => {
    if (!connect.isPending && !disconnect.isPending) change()
  }
  const done = (what: string) => ({
    onSuccess: () => saysDone && alert('Sukses', `Kamu berhasil ${what} Google`, 'iconDone'),
  })
  // Of somebody unknown nobody can say whether they are linked.
  if (!hasGoogle || !profile) return null
  return (
    <ButtonSocMedLogin
      socmed={profile.socmed}
      onConnectGoogle={once(() => connect.mutate('google', done('terhubung dengan')))}
      onDisconnectGoogle={once(() => disconnect.mutate('google', done('memutuskan koneksi')))}
    />
  )
}
