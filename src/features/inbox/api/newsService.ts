import { FETCH } from '@/data/fetch'

export const newsService = {
  getNewsCategories: () => FETCH.getNewsCategory(),
  getNewsByCategory: ({ category, limit, page }: { category: number | string | null; limit: number; page: number }) =>
    FETCH.getNews({}, { category, limit, page }),
}
