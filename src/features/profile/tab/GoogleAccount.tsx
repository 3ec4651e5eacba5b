import { useProfileQuery } from '@/data/queries/useProfile'
import { buildConfig } from '@/device/system/build'
import { isIos } from '@/device/system/constants'
import { useSocialConnectMutation, useSocialDisconnectMutation } from '@/features/account'
import { ButtonSocMedLogin } from './ButtonSocMedLogin'

const hasGoogle = !(isIos && buildConfig.hide.iosSocmedLogin)

/** The link to an account at Google, where the edition has one. */
export function GoogleAccount() {
  const profile = useProfileQuery().data?.data
  const connect = useSocialConnectMutation()
  const disconnect = useSocialDisconnectMutation()
  const once = (change: () => void) => () => {
    if (!connect.isPending && !disconnect.isPending) change()
  }
  if (!hasGoogle) return null
  return (
    <ButtonSocMedLogin
      socmed={profile?.socmed}
      onConnectGoogle={once(() => connect.mutate('google'))}
      onDisconnectGoogle={once(() => disconnect.mutate('google'))}
    />
  )
}
