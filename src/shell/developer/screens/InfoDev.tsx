import type { ScreenProps } from '@/data/navigation/feature'
import { IS_NETWORK_LOG_ENABLE } from '@/device/system/constants'
import { Row } from '@/shell/developer/Row'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'

/** The hidden menu for developers and testers. */
export function InfoDev({ navigation, route }: ScreenProps<{ from?: 'login' } | undefined>) {
  const from = route.params?.from
  return (
    <BaseTemplate headerOptions={{ title: 'Dev Info', back: true }} scrolling>
      <Row text="Upload Media" onPress={() => navigation.navigate('InfoCamera')} />
      <Row text="Info" onPress={() => navigation.navigate('InfoLanding', { typeScreen: 'dev_info' })} />
      {IS_NETWORK_LOG_ENABLE ? (
        <>
          <Row
            text="Network Logger"
            onPress={() => navigation.navigate('InfoLanding', { typeScreen: 'network_log', from })}
          />
          <Row text="MBBV" onPress={() => navigation.navigate('HomecomingOnboarding')} />
        </>
      ) : null}
    </BaseTemplate>
  )
}
