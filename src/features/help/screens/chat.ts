export { CustomerVoiceChat } from './CustomerVoiceChat'
export { CustomerVoiceChatBotDA } from './CustomerVoiceChatBotDA'
export { CustomerVoiceTicket } from './CustomerVoiceTicket'
