import { StyleSheet } from 'react-native'
import { useBannerList } from '@/data/queries/banners'
import { BannerList } from '@/ui/carousels/BannerList'
import { BANNER_HEIGHT, DEFAULT_BANNER_WIDTH } from '@/ui/carousels/widths'
import { FailedCard } from '@/ui/fallbacks/FailedCard'
import { appMetrics } from '@/ui/theme'
import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'

export function BannerSection() {
  const { data, error, isLoading, isError, refetch } = useBannerList()
  if (isLoading)
    return (
      <CardWideSkeleton
        width={DEFAULT_BANNER_WIDTH}
        height={BANNER_HEIGHT}
        radius={appMetrics.rounded.large}
        style={styles.waiting}
      />
    )
  if (!data.length) return isError ? <FailedCard error={error} onRetry={refetch} /> : null
  return <BannerList type="slider" inset={appMetrics.gutter.base} />
}

const styles = StyleSheet.create({
  waiting: { marginLeft: appMetrics.gutter.base },
})
