import { StyleSheet, View } from 'react-native'
import { useDeveloperTaps } from '@/features/account'
import { AppVersion } from '@/ui/AppVersion'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { GoogleAccount } from '../components/GoogleAccount'
import { ProfileMenuList } from '../components/ProfileMenuList'
import { useSettingMenu } from '../menus'

/** What concerns the account itself. */
export function ProfileSetting() {
  const settingMenuList = useSettingMenu()
  const handleToEnc = useDeveloperTaps()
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
        <GoogleAccount />
      </View>
    </BaseTemplate>
  )
}

const styles = StyleSheet.create({
  content: { gap: appMetrics.gutter.large, padding: appMetrics.gutter.base },
  version: { padding: appMetrics.gutter.base },
})
