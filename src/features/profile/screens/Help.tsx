import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { buildConfig } from '@/device/build'
import { WEB_PAGE_HEADERS } from '@/device/constants'
import { WebPage } from '@/device/webview'
import { NotOpened } from '@/ui/NotOpened'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'

/** The network's own page of questions and answers. */
export function Help() {
  const [hasFailed, setFailed] = useState(false)
  return (
    <BaseTemplate darkWhite headerOptions={{ title: 'Bantuan', back: true }}>
      {hasFailed ? (
        <NotOpened onRetry={() => setFailed(false)} />
      ) : (
        <WebPage
          url={buildConfig.FaqUrl}
          headers={WEB_PAGE_HEADERS}
          onLoadError={() => setFailed(true)}
          style={styles.page}
        />
      )}
    </BaseTemplate>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
