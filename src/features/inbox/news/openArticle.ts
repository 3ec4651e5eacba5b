import type { ScreenNavigation } from '@/data/navigation/feature'
import type { NewsRecord } from '@/data/records/inbox'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'

type Navigation = Pick<ScreenNavigation, 'navigate'>

const eventPropertiesOf = ({ id, category }: NewsRecord) => ({
  news_id: id,
  category_id: category?.id,
  category_name: category?.name,
})

export function openArticle(navigation: Navigation | undefined, article: NewsRecord) {
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.newsDetail, eventPropertiesOf(article))
  navigation?.navigate('NewsDetail', { id: article.id })
}

export function openListedArticle(navigation: Navigation, article: NewsRecord) {
  openArticle(navigation, article)
  Analytics.logEvent('OpenNewsDetail', eventPropertiesOf(article))
}
