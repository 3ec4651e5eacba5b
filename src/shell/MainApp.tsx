import type { ComponentType } from 'react'
import type { AppNavigationProps } from '@/shell/navigation/AppNavigation'
import { GlobalModal } from '@/shell/overlays/GlobalModal'
import { NotificationBanners } from '@/shell/overlays/NotificationBanners'
import { Toasts } from '@/shell/overlays/Toasts'
import { ErrorPage } from '@/shell/startup/ErrorPage'
import { useStartup } from '@/shell/startup/useStartup'
import { GlobalLoading } from '@/ui/Loading'
import { ModalsGallery } from '@/ui/ModalsGallery'
import { ModalsImages } from '@/ui/ModalsImages'

const START = { initialRouteName: 'BlankPage' }

/** Everything that is visible: the screens, and what the whole app shares above them. */
export function MainApp({ AppNavigation }: { AppNavigation: ComponentType<AppNavigationProps> }) {
  const { ready, failure, onNavigateChange } = useStartup()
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
      <ModalsImages />
      <ModalsGallery />
      <AppNavigation ready={ready} initial={START} onNavigateChange={onNavigateChange} />
      <GlobalModal />
      <GlobalLoading />
      <NotificationBanners />
      <Toasts />
    </>
  )
}
