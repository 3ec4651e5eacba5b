import type { ComponentType } from 'react'
import { Logger } from '@/shell/developer/Logger'
import { DynamicLinks, InstallReferrerProvider } from '@/shell/links/DynamicLinks'
import type { AppNavigationProps } from '@/shell/navigation/AppNavigation'
import { FeatureParts } from '@/shell/navigation/FeatureParts'
import { GlobalModal } from '@/shell/overlays/GlobalModal'
import { NotificationBanners } from '@/shell/overlays/NotificationBanners'
import { Toasts } from '@/shell/overlays/Toasts'
import { PushMessages } from '@/shell/push/PushMessages'
import { ErrorPage } from '@/shell/startup/ErrorPage'
import { useStartup } from '@/shell/startup/useStartup'
import { UpdateCheck } from '@/shell/update/UpdateCheck'
import { GlobalLoading } from '@/ui/Loading'
import { ModalsGallery } from '@/ui/ModalsGallery'
import { ModalsImages } from '@/ui/ModalsImages'
import { useFonts } from '@/ui/theme/useFonts'

const START = { initialRouteName: 'BlankPage' }

/** Everything that is visible: the screens, and what the whole app shares above them. */
export function MainApp({ AppNavigation }: { AppNavigation: ComponentType<AppNavigationProps> }) {
  const { ready, failure, opened, onNavigateChange } = useStartup()
  const hasFonts = useFonts()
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
      {opened ? <PushMessages /> : null}
      <ModalsImages />
      <ModalsGallery />
      <AppNavigation ready={ready && hasFonts} initial={START} onNavigateChange={onNavigateChange} />
      {opened ? <FeatureParts /> : null}
      {opened ? <UpdateCheck /> : null}
      <GlobalModal />
      <GlobalLoading />
      <NotificationBanners />
      <Logger />
      <Toasts />
    </>
  )
}
