import { type Content, FETCH } from '@/data/fetch'

export const newsService = {
  getNewsCategories: () => FETCH.getNewsCategory(),
  getNewsByCategory: (page: Content<'getNews'>) => FETCH.getNews({}, page),
}
