import { get, post } from './define'

export const inboxEndpoints = {
  checkInbox: post(),
  getCommunity: get(),
  getCommunityDetail: get(),
  getCommunityMotorcycle: get(),
  getCommunityRegion: get(),
  getInboxContent: get(),
  getNewInbox: get(),
  getNews: get(),
  getNewsCategory: get(),
  getNewsDetail: get(),
  getTipsByNotification: get(),
  getTipsTrick: get(),
  readInbox: post(),
  readInboxByCategory: post(),
  readTipsByNotification: post(),
  tutorialDetail: get(),
  tutorialList: get(),
}
