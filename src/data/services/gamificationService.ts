import { FETCH } from '@/data/fetch'

export const gamificationService = {
  getTriviaTipsCategories: () =>
    FETCH.getTipsCategories({ requestName: 'tipsCategories', saveToredux: true, cache: true }),
}
