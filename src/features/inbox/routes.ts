import { feature, screen } from '@/data/navigation/feature'

export const inboxFeature = feature(() => import('./screens'), {
  Inbox: screen(),
  NewsLanding: screen(),
  NewsDetail: screen(),
  CommunityScreens: screen({ opens: 'Community' }),
  Community: screen(),
  FilterCommunity: screen({ internal: true }),
  CommunityDetail: screen(),
  Tutorial: screen(),
  InboxDetail: screen(),
  GamificationDetail: screen(),
  /** The inbox list alone, for whoever develops the app. */
  BaseContainerInbox: screen({ internal: true }),
})
