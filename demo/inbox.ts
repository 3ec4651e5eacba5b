import { communityHandlers } from './inboxCommunities'
import { messageHandlers } from './inboxMessages'
import { newsHandlers } from './inboxNews'
import { tipHandlers } from './inboxTips'
import { appTutorialHandlers } from './inboxTutorials'

export const inboxHandlers = {
  ...messageHandlers,
  ...newsHandlers,
  ...communityHandlers,
  ...tipHandlers,
  ...appTutorialHandlers,
}
