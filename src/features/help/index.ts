import { lazyPart } from '@/device/system/lazyPart'

// It comes with the inbox, not with the start.
export const CustomerVoiceTicketScreen = lazyPart(async () => ({
  default: (await import('./chat/tickets/CustomerVoiceTicketScreen')).CustomerVoiceTicketScreen,
}))
export const ChatbotButton = lazyPart(async () => ({
  default: (await import('./components/ChatbotButton')).ChatbotButton,
}))
