import { communityHandlers } from './communities'
import { messageHandlers } from './messages'
import { newsHandlers } from './news'
import { tipHandlers } from './tips'
import { appTutorialHandlers } from './tutorials'

export const inboxHandlers = {
  ...messageHandlers,
  ...newsHandlers,
  ...communityHandlers,
  ...tipHandlers,
  ...appTutorialHandlers,
}
