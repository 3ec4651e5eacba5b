import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebPage } from '@/device/screen/webview'
import { WEB_PAGE_HEADERS } from '@/device/system/constants'
import { NotOpened } from '@/ui/fallbacks/NotOpened'
import { Spinner } from '@/ui/kit/Spinner'
import { appStyles } from '@/ui/theme'

/** A game's web page, which the app only shows. */
export function GamePage({ url = '' }: { url?: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  const isKnown = /^https?:/i.test(url)
  const retry = () => setState('loading')
  if (!isKnown || state === 'failed') return <NotOpened thing="Game" onRetry={isKnown ? retry : undefined} />
  return (
    <View style={appStyles.flex1}>
      <WebPage
        url={url}
        headers={WEB_PAGE_HEADERS}
        onLoadEnd={() => setState((now) => (now === 'failed' ? now : 'shown'))}
        onLoadError={() => setState('failed')}
      />
      {state === 'loading' ? <Spinner style={styles.waiting} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
