import { type ComponentType, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useMotorAPI } from '@/features/motor'
import { Boundary } from '@/ui/fallbacks/Boundary'
import { GhostPaddingSection } from '@/ui/layout/GhostPaddingSection'
import { RefreshControl } from '@/ui/scrolling/RefreshControl'
import { appColors, appMetrics } from '@/ui/theme'
import { HomeGround } from '../components/HomeGround'
import type { DashboardSectionEntry } from './layouts'
import { useDashboard } from './useDashboard'
import { useHomeTour } from './useHomeTour'
import { usePull } from './usePull'
import { useSectionsAhead } from './useSectionsAhead'

const { main, verySoftGray2, white } = appColors.collection
const { gutter } = appMetrics

/** The sections of the home page, in the order that suits the person. */
export function DashboardContent() {
  const scroll = useRef<ScrollView>(null)
  const { sectionComponents, LAYOUT_A, LAYOUT_B } = useDashboard()
  const isOwner = useMotorAPI().data.length > 0
  const layout = isOwner ? LAYOUT_B : LAYOUT_A
  const isWantedWhole = useHomeTour(scroll)
  const { isPulled, pull } = usePull()
  const { built, onScroll } = useSectionsAhead(layout.length)
  return (
    <ScrollView
      ref={scroll}
      style={styles.page}
      contentContainerStyle={styles.sections}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={onScroll}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} colors={[main]} tintColor={white} />}
    >
      <HomeGround />
      {layout.slice(0, isWantedWhole ? undefined : built).map(({ key, props }) => (
        <Section key={key} Content={sectionComponents[key]} props={props} />
      ))}
      <GhostPaddingSection marginBottom={150} />
    </ScrollView>
  )
}

interface SectionProps extends Pick<DashboardSectionEntry, 'props'> {
  Content?: ComponentType<never>
}

/** One that the app doesn't know takes no place. */
function Section({ Content, props }: SectionProps) {
  const Known = Content as ComponentType<object> | undefined
  return Known ? (
    <Boundary>
      <Known {...props} />
    </Boundary>
  ) : null
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: verySoftGray2 },
  sections: { gap: gutter.large, paddingTop: gutter.small },
})
