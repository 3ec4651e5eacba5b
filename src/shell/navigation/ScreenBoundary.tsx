import type { ReactNode } from 'react'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { Notice } from '@/shell/navigation/Notice'
import { Boundary } from '@/ui/fallbacks/Boundary'

/** What the screen was told may be what broke it: it asks again, and so do the pages beneath. */
function forgetAnswers() {
  rodanaQueryClient.removeQueries({ type: 'inactive' })
  rodanaQueryClient.invalidateQueries()
}

/** A screen that breaks while drawing gives way to a page that offers to draw it again. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary
    fallback={(retry) => (
      <Notice
        imgName="iconFail"
        title="Ada yang tidak beres"
        text="Halaman ini tidak bisa ditampilkan. Coba buka sekali lagi."
        action="Coba Lagi"
        onPress={() => {
          forgetAnswers()
          retry()
        }}
      />
    )}
  >
    {children}
  </Boundary>
)
