import { StyleSheet } from 'react-native'
import { useBannerList } from '@/data/queries/banners'
import { BannerList } from '@/ui/BannerList'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { BANNER_HEIGHT, DEFAULT_BANNER_WIDTH } from '@/ui/carousel/widths'
import { FailedCard } from '@/ui/FailedCard'
import { appMetrics } from '@/ui/theme'

/** The dealer network's banners. */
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
