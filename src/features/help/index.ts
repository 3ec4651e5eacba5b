import { lazy } from 'react'

// It comes with the inbox, not with the start.
export const CustomerVoiceTicketScreen = lazy(async () => ({
  default: (await import('./chat/tickets/CustomerVoiceTicketScreen')).CustomerVoiceTicketScreen,
}))
export const ChatbotButton = lazy(async () => ({ default: (await import('./components/ChatbotButton')).ChatbotButton }))
