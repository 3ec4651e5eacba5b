import type { inboxEndpoints } from '@/data/endpoints/inbox'
import type { NewsCategoryRecord, NewsRecord } from '@/data/records/inbox'
import { picture } from '../server/addresses'
import { byId, pageOf } from '../server/checks'
import { clock, HOUR } from '../server/clock'
import { handlers } from '../server/define'
import { createPrivateState } from '../server/state'
import { formatTimestamp } from './messages'
import { inOneLine } from './messageTexts'
import { ARTICLES, type Article } from './newsTexts'

const CATEGORIES: NewsCategoryRecord[] = [
  { id: 'ALL', name: 'Semua' },
  { id: 'trending', name: 'Trending', icon: picture('outline-hot') },
  { id: 'produk', name: 'Produk', icon: picture('outline-products') },
  { id: 'balap', name: 'Balap', icon: picture('outline-race') },
  { id: 'servis', name: 'Servis', icon: picture('outline-service') },
  { id: 'listrik', name: 'Listrik', icon: picture('outline-electric') },
  { id: 'promo', name: 'Promo', icon: picture('outline-promo') },
]

const memory = createPrivateState({ newsSeededAt: clock.now })

const newsRecord = ({ id, category, title, image, hours, isTrending }: Article): NewsRecord => ({
  id,
  title,
  image,
  category: CATEGORIES.filter((entry) => entry.id === category).map((entry) => ({ id: entry.id, name: entry.name }))[0],
  created_at: formatTimestamp(memory.newsSeededAt - hours * HOUR),
  is_trending: isTrending ? 1 : 0,
})

export const newsHandlers = handlers<typeof inboxEndpoints>()({
  getNewsCategory: () => CATEGORIES,

  getNews: ({ query }) => {
    const articles = ARTICLES.filter(
      ({ category, isTrending }) =>
        !query.category || (query.category === 'trending' ? isTrending : category === query.category),
    )
    return { rows: pageOf(articles, query).map(newsRecord) }
  },

  getNewsDetail: ({ suffix }) => {
    const article = byId(ARTICLES, suffix[0], 'Berita tidak ditemukan')
    const { lead, body = '', source, action } = article
    return {
      ...newsRecord(article),
      description: inOneLine(`<p><strong>${lead}</strong></p>${body}`),
      source,
      title_button: action?.title,
      navigateParams: action && { action: { name: action.name, navigateParams: action.navigateParams } },
    }
  },
})
