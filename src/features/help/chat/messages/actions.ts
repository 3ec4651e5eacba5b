import type { ChatMessage } from '@/device/messages/chat'
import type { PostbackButton, ProductContent } from './payloads'

/** What a tap on a part of a message does. */
export interface MessageActions {
  openActionMessage?: (message: ChatMessage) => void
  onPressImage?: (images: { url: string }[], fileName?: string) => void
  onPressVideo?: (url: string, fileName?: string) => void
  onDownload?: (url: string, fileName?: string) => void
  onClickLink?: (url: string) => void
  onClickProduct?: (content: ProductContent) => void
  btnCallback?: (button: PostbackButton) => void
}

/** What a message's content is drawn from. */
export interface ContentProps extends MessageActions {
  item: ChatMessage
  isMyMessage: boolean
}
