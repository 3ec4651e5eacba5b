export { InboxLanding as Inbox } from './InboxLanding'
export { GamificationDetail, InboxDetail } from './pages'
export { BaseContainerInbox } from './samples'
