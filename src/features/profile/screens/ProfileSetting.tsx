import { StyleSheet, View } from 'react-native'
import { useDeveloperTaps } from '@/features/account'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { AppVersion } from '@/ui/texts/AppVersion'
import { appMetrics, appStyles } from '@/ui/theme'
import { GoogleAccount } from '../tab/GoogleAccount'
import { useSettingMenu } from '../tab/menus'
import { ProfileMenuList } from '../tab/ProfileMenuList'

/** Account settings. */
export function ProfileSetting() {
  const settingMenuList = useSettingMenu()
  const handleToEnc = useDeveloperTaps()
  return (
    <BaseTemplate
      scrolling
      headerOptions={{ title: 'Pengaturan Akun', back: true }}
      footer={
        <View style={appStyles.padding}>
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
})
