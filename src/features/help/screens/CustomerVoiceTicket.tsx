import type { ScreenProps } from '@/data/navigation/feature'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { CustomerVoiceTicketScreen } from '../chat/tickets/CustomerVoiceTicketScreen'
import type { TicketParams } from '../params'

export const CustomerVoiceTicket = ({ navigation, route }: ScreenProps<TicketParams>) => (
  <BaseTemplate darkWhite headerOptions={{ title: 'Tiket Saya', back: true }}>
    <CustomerVoiceTicketScreen navigation={navigation} params={route.params} replace />
  </BaseTemplate>
)
