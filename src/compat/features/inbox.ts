import { FETCH, type RequestContent } from '@/data/fetch'

export const newsService = {
  getNewsCategories: () => FETCH.getNewsCategory(),
  getNewsByCategory: (page: RequestContent<'getNews'>) => FETCH.getNews({}, page),
}
