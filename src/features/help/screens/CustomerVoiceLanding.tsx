import type { ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { LocationPicker } from '@/features/location'
import { normalizeBoolean } from '@/helpers/params'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { Tab, Tabs } from '@/ui/tabs/Tabs'
import { ChatbotButton } from '../components/ChatbotButton'
import { AppHelp } from '../faq/AppHelp'
import { MotorHelp } from '../motor/MotorHelp'

/** The help centre. Dealers without a chat have only the questions about motorcycles. */
export function CustomerVoiceLanding({ navigation }: ScreenProps) {
  const hasChat = normalizeBoolean(useMdConfig().qiscus?.isShow)
  const ticketsButton = hasChat && {
    rightIcon: 'iconChat',
    rightLabel: 'Percakapan',
    rightAction: () => navigation.navigate('CustomerVoiceTicket'),
  }
  return (
    <BaseTemplate
      darkWhite
      disableBottomSAV
      headerOptions={{ title: 'Bantuan', back: true, hasTabs: true, ...ticketsButton }}
    >
      <Tabs locked scrollWithoutAnimation>
        {hasChat ? (
          <Tab heading="Aplikasi">
            <AppHelp navigation={navigation} />
          </Tab>
        ) : null}
        <Tab heading="Motor">
          <MotorHelp navigation={navigation} />
        </Tab>
      </Tabs>
      <ChatbotButton onPress={() => navigation.navigate('CustomerVoiceChatBotDA')} />
      <LocationPicker.Sheet />
    </BaseTemplate>
  )
}
