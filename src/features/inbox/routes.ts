import { feature, screen } from '@/data/navigation/feature'

export const inboxFeature = feature(() => import('./screens'), {
  Inbox: screen(),
  NewsLanding: screen(),
  NewsDetail: screen(),
  CommunityScreens: screen(),
  Community: screen(),
  FilterCommunity: screen(),
  CommunityDetail: screen(),
  Tutorial: screen(),
  InboxDetail: screen(),
  GamificationDetail: screen(),
})
