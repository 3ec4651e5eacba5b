import type { ReactNode } from 'react'
import { Notice } from '@/shell/navigation/Notice'
import { Boundary } from '@/ui/Boundary'

/** A screen that breaks while drawing gives way to a page that offers to draw it again. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary
    fallback={(retry) => (
      <Notice
        imgName="iconFail"
        title="Ada yang tidak beres"
        text="Halaman ini tidak bisa ditampilkan. Coba buka sekali lagi."
        action="Coba Lagi"
        onPress={retry}
      />
    )}
  >
    {children}
  </Boundary>
)
