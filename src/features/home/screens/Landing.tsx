import { useIsFetching } from '@tanstack/react-query'
import { type ComponentType, createElement, useState } from 'react'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { useProfile } from '@/data/queries/useProfile'
import { rodanaQueryClient } from '@/data/queryClient'
import { useAppSelector } from '@/data/store'
import { LocationPicker } from '@/features/location'
import { useMotorAPI } from '@/features/motor'
import { appColors, appMetrics } from '@/ui/theme'
import { HomeHeader, OVERLAP } from '../components/HomeHeader'
import { useDashboard } from '../dashboard/useDashboard'

/** The first page of whoever is signed in. */
export function Landing() {
  const kept = useAppSelector(({ userFlow }) => userFlow.profile)
  const { data: profile = kept ?? undefined } = useProfile({ withPoint: false })
  const { sectionComponents, LAYOUT_A, LAYOUT_B } = useDashboard()
  const isOwner = useMotorAPI().data.length > 0
  const isFetching = useIsFetching({ queryKey: ['dashboard'] }) > 0
  const [pulled, setPulled] = useState(false)
  if (pulled && !isFetching) setPulled(false)
  const refresh = () => {
    rodanaQueryClient.invalidateQueries({ queryKey: ['dashboard'] })
    setPulled(true)
  }

  return (
    <>
      <ScrollView
        style={styles.page}
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={pulled} onRefresh={refresh} colors={[appColors.collection.main]} />}
      >
        <HomeHeader name={profile?.name} />
        <View style={styles.sections}>
          {(isOwner ? LAYOUT_B : LAYOUT_A).map(({ key, props }) =>
            createElement(sectionComponents[key] as ComponentType<object>, { key, ...props }),
          )}
        </View>
      </ScrollView>
      <LocationPicker.Sheet />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.collection.verySoftGray2 },
  sections: { marginTop: -OVERLAP, gap: appMetrics.gutter.base },
})
