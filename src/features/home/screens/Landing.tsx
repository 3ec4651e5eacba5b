import { useIsFetching } from '@tanstack/react-query'
import { useState } from 'react'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { useProfile } from '@/data/queries/useProfile'
import { rodanaQueryClient } from '@/data/queryClient'
import { useAppSelector } from '@/data/store'
import { LocationPicker } from '@/features/location'
import { MyMotorSection } from '@/features/motor'
import { appColors, appMetrics } from '@/ui/theme'
import { FloatingCard } from '../components/FloatingCard'
import { HomeHeader, OVERLAP } from '../components/HomeHeader'
import { SearchButton, Shortcuts } from '../components/Shortcuts'

/** The first page of whoever is signed in. */
export function Landing() {
  const kept = useAppSelector(({ userFlow }) => userFlow.profile)
  const { data: profile = kept ?? undefined } = useProfile({ withPoint: false })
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
          <FloatingCard profile={profile} />
          <SearchButton />
          <Shortcuts />
          <MyMotorSection />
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
