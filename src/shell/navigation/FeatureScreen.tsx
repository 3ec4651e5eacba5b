import { useEffect, useState, useSyncExternalStore } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { splash } from '@/device/screen/splash'
import { onNetworkChange } from '@/device/system/network'
import { restartIfOutdated } from '@/device/system/release'
import { PageLayer } from '@/shell/navigation/Layers'
import { screensOf } from '@/shell/navigation/loaders'
import { Notice, PageLoading } from '@/shell/navigation/Notice'
import { ScreenBoundary } from '@/shell/navigation/ScreenBoundary'
import { SheetHost } from '@/ui/sheets/SheetHost'

/** The component of every route. It draws the feature's export of the route's name once the feature has arrived. */
export function FeatureScreen(props: ScreenProps) {
  const { name } = props.route
  const [feature] = useState(() => {
    const own = screensOf(name)
    // It may have failed ahead of time, when there was no network.
    void own.start()
    return own
  })
  const loaded = useSyncExternalStore(feature.subscribe, feature.read)
  // Back on the network, what hasn't come comes by itself.
  useEffect(() => onNetworkChange((online) => void (online && feature.start())), [feature])
  const isLoading = loaded.state === 'loading'
  useEffect(() => {
    if (!isLoading) splash.hide()
  }, [isLoading])

  if (loaded.state === 'loading') return <PageLoading />
  if (loaded.state === 'failed') {
    return (
      <Notice
        imgName="iconFail"
        title="Halaman belum bisa dibuka"
        text="Pastikan kondisi jaringan Anda stabil, lalu coba sekali lagi."
        action="Coba Lagi"
        onPress={() => {
          feature.start()
          restartIfOutdated()
        }}
      />
    )
  }
  const Screen = loaded.screens[name]
  if (!Screen) {
    return (
      <Notice imgName="img-timeout" title="Halaman ini belum tersedia" text="Kami sedang menyiapkannya untuk kamu." />
    )
  }
  return (
    <PageLayer layer={props.route.layer}>
      <ScreenBoundary>
        <SheetHost>
          <Screen {...props} />
        </SheetHost>
      </ScreenBoundary>
    </PageLayer>
  )
}
