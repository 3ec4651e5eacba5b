import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebPage } from '@/device/screen/webview'
import { WEB_PAGE_HEADERS } from '@/device/system/constants'
import { OpenFailed } from '@/ui/fallbacks/OpenFailed'
import { Spinner } from '@/ui/kit/Spinner'
import { appStyles } from '@/ui/theme'

/** The web page of a game. */
export function GamePage({ url = '' }: { url?: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  const isWebUrl = /^https?:/i.test(url)
  const retry = () => setState('loading')
  if (!isWebUrl || state === 'failed') return <OpenFailed subject="Game" onRetry={isWebUrl ? retry : undefined} />
  return (
    <View style={appStyles.flex1}>
      <WebPage
        url={url}
        headers={WEB_PAGE_HEADERS}
        onLoadEnd={() => setState((current) => (current === 'failed' ? current : 'shown'))}
        onLoadError={() => setState('failed')}
      />
      {state === 'loading' ? <Spinner style={styles.spinner} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
