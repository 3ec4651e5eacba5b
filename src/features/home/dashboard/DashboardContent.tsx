import { type ComponentType, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet } from 'react-native'
import { useMotorAPI } from '@/features/motor'
import { GhostPaddingSection } from '@/ui/layout/GhostPaddingSection'
import { RefreshControl } from '@/ui/scrolling/RefreshControl'
import { appColors, appMetrics } from '@/ui/theme'
import { HomeGround } from '../components/HomeGround'
import { SectionPlace } from './SectionPlace'
import { useDashboard } from './useDashboard'
import { useHomeTour } from './useHomeTour'
import { usePull } from './usePull'

const { main, verySoftGray2, white } = appColors.collection
const { gutter, windowHeight } = appMetrics

/** These fill the first screen. */
const FIRST = 5
/** Sections within the next screen are built ahead. */
const AHEAD = 2 * windowHeight
const STEP = windowHeight / 2

/** The sections of the home page, in the order that suits the person. */
export function DashboardContent() {
  const scroll = useRef<ScrollView>(null)
  const { sectionComponents, LAYOUT_A, LAYOUT_B } = useDashboard()
  const isOwner = useMotorAPI().data.length > 0
  const isWantedWhole = useHomeTour(scroll)
  const { isPulled, pull } = usePull()
  const [reach, setReach] = useState(AHEAD)

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize } = nativeEvent
    const wanted = contentOffset.y + AHEAD
    // Sections that turned out to have nothing to show move the others up, which a browser doesn't tell these.
    if (wanted > contentSize.height) setReach(Number.POSITIVE_INFINITY)
    else if (wanted > reach + STEP) setReach(wanted)
  }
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
      {(isOwner ? LAYOUT_B : LAYOUT_A).map(({ key, props }, index) => {
        const Section = sectionComponents[key] as ComponentType<object> | undefined
        return Section ? (
          <SectionPlace key={key} isFirst={index < FIRST} reach={isWantedWhole ? Number.POSITIVE_INFINITY : reach}>
            <Section {...props} />
          </SectionPlace>
        ) : null
      })}
      <GhostPaddingSection marginBottom={150} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: verySoftGray2 },
  sections: { gap: gutter.large, paddingTop: gutter.small },
})
