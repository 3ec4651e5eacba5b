import { StyleSheet, View } from 'react-native'
import { useProfileQuery } from '@/data/queries/useProfile'
import { buildConfig } from '@/device/build'
import { isIos } from '@/device/constants'
import { useDeveloperTaps, useSocialConnectMutation, useSocialDisconnectMutation } from '@/features/account'
import { AppVersion } from '@/ui/AppVersion'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { ButtonSocMedLogin } from '../components/ButtonSocMedLogin'
import { ProfileMenuList } from '../components/ProfileMenuList'
import { useSettingMenu } from '../menus'

const hasGoogle = !(isIos && buildConfig.hide.iosSocmedLogin)

/** What concerns the account itself. */
export function ProfileSetting() {
  const profile = useProfileQuery().data?.data
  const settingMenuList = useSettingMenu()
  const connect = useSocialConnectMutation()
  const disconnect = useSocialDisconnectMutation()
  const handleToEnc = useDeveloperTaps()

  const once = (change: () => void) => () => {
    if (!connect.isPending && !disconnect.isPending) change()
  }
  return (
    <BaseTemplate
      scrolling
      headerOptions={{ title: 'Pengaturan Akun', back: true }}
      footer={
        <View style={styles.version}>
          <AppVersion onPress={handleToEnc} />
        </View>
      }
    >
      <View style={styles.content}>
        <ProfileMenuList listData={settingMenuList} />
        {hasGoogle ? (
          <ButtonSocMedLogin
            socmed={profile?.socmed}
            onConnectGoogle={once(() => connect.mutate('google'))}
            onDisconnectGoogle={once(() => disconnect.mutate('google'))}
          />
        ) : null}
      </View>
    </BaseTemplate>
  )
}

const styles = StyleSheet.create({
  content: { gap: appMetrics.gutter.large, padding: appMetrics.gutter.base },
  version: { padding: appMetrics.gutter.base },
})
