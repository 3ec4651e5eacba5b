import type { ComponentType } from 'react'
import { DynamicLinks, InstallReferrerProvider } from '@/shell/links/DynamicLinks'
import type { AppNavigationProps } from '@/shell/navigation/AppNavigation'
import { FeatureParts } from '@/shell/navigation/FeatureParts'
import { LaterOverlays } from '@/shell/overlays/LaterOverlays'
import { Pages } from '@/shell/Pages'
import { PushMessages } from '@/shell/push/PushMessages'
import { ErrorPage } from '@/shell/startup/ErrorPage'
import { useStartup } from '@/shell/startup/useStartup'
import { KeyboardHost } from '@/ui/scrolling/KeyboardScrollView'

const START = { initialRouteName: 'BlankPage' }

/** Everything that is visible: the screens, and what the whole app shares above them. */
export function MainApp({ AppNavigation }: { AppNavigation: ComponentType<AppNavigationProps> }) {
  const { ready, failure, isFirstPageOpen, onNavigateChange } = useStartup()
  if (failure) {
    return (
      <ErrorPage
        title="Kendala Koneksi Jaringan"
        description="Pastikan kondisi jaringan Anda stabil, silakan coba beberapa saat lagi"
        reason={failure}
      />
    )
  }
  return (
    <>
      <DynamicLinks />
      <InstallReferrerProvider />
      <KeyboardHost>
        <Pages>
          <AppNavigation ready={ready} initial={START} onNavigateChange={onNavigateChange} />
        </Pages>
        {isFirstPageOpen ? (
          <>
            <PushMessages />
            <FeatureParts />
          </>
        ) : null}
        <LaterOverlays isFirstPageOpen={isFirstPageOpen} />
      </KeyboardHost>
    </>
  )
}
