import { store, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'

const MOST = 5
const NONE: string[] = []

type List = 'lastSearch' | 'popularSearch'

// Searches end at their own time: each adds to the list as it is then.
const read = (list: List) => store.getState().userFlow[list] ?? NONE
const write = (list: List, keywords: string[]) =>
  list === 'lastSearch' ? userAction.setLastSearch(keywords) : userAction.setPopularSearch(keywords)

const composeItem = (list: List) => (keyword: string) => {
  const keywords = read(list)
  if (keyword && !keywords.includes(keyword)) write(list, [keyword, ...keywords].slice(0, MOST))
}

/** The older search lists a keyword as often as it was looked for. */
export const composeLastSearchText = (keyword: string) =>
  write('lastSearch', [keyword, ...read('lastSearch')].slice(0, MOST))

/** What was searched for last, the newest first. */
export const useLastSearch = () => ({
  data: useAppSelector(({ userFlow }) => userFlow.lastSearch) ?? NONE,
  composeItem: composeItem('lastSearch'),
  deleteItem: (keyword: string) =>
    write(
      'lastSearch',
      read('lastSearch').filter((known) => known !== keyword),
    ),
})

/** What was searched for with an answer. */
export const usePopularSearch = () => ({
  data: useAppSelector(({ userFlow }) => userFlow.popularSearch) ?? NONE,
  composeItem: composeItem('popularSearch'),
})
