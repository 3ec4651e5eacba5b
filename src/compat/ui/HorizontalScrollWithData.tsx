import { Children, type ReactNode } from 'react'
import { View } from 'react-native'
import { PagedRow } from '@/ui/carousels/PagedRow'
import { appMetrics } from '@/ui/theme'

interface HorizontalScrollWithDataProps {
  /** The pages. */
  children?: ReactNode
  onScrollChange: (index: number) => void
}

const PAGE_WIDTH = appMetrics.windowWidth - 2 * appMetrics.gutter.base

/** A row of pages that reports the index of the current one. */
export function HorizontalScrollWithData({ children, onScrollChange }: HorizontalScrollWithDataProps) {
  return (
    <PagedRow
      data={Children.toArray(children)}
      pageWidth={PAGE_WIDTH}
      keyOf={(_, index) => String(index)}
      renderPage={(page) => <View style={{ width: PAGE_WIDTH }}>{page}</View>}
      onIndexChange={onScrollChange}
    />
  )
}
