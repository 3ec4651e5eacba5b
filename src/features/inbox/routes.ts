import { feature, screen } from '@/data/navigation/feature'
import type {
  CommunityDetailParams,
  CommunityParams,
  FilterCommunityParams,
  InboxDetailParams,
  InboxParams,
  NewsDetailParams,
  TipParams,
} from './params'

export const inboxFeature = feature(() => import('./screens'), {
  Inbox: screen<InboxParams>(),
  /** The older look, which no page leads to. */
  OlderInbox: screen({ internal: true }),
  NewsLanding: screen(),
  NewsDetail: screen<NewsDetailParams>(),
  CommunityScreens: screen<CommunityParams>({ opens: 'Community' }),
  Community: screen<CommunityParams>(),
  FilterCommunity: screen<FilterCommunityParams>({ internal: true }),
  CommunityDetail: screen<CommunityDetailParams>(),
  Tutorial: screen(),
  // A link may not put a text of its own into the app.
  InboxDetail: screen<InboxDetailParams>({ ownParams: ['screenData'] }),
  GamificationDetail: screen<TipParams>({ ownParams: ['data'] }),
  /** One empty row of the inbox, for whoever develops the app. */
  BaseContainerInbox: screen({ internal: true }),
})
