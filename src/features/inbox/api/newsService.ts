import { FETCH } from '@/data/fetch'

export const newsService = {
  getNewsCategories: () => FETCH.getNewsCategory({ requestName: 'newsCategory' }),
  getNewsByCategory: ({ category, limit, page }: { category: number | string | null; limit: number; page: number }) =>
    FETCH.getNews({ requestName: 'getNews' }, { category, limit, page }),
}
