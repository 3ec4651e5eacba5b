import { isValidElement, type ReactNode } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { outsideTarget } from '@/data/navigation/outside'
import { customNavigate, type NavTarget } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'
import type { TransferCanceledParams } from '../params'

const TO_REQUESTS: NavTarget = {
  navType: NavType.RESET,
  nextPage: ['Dashboard', 'TransferMotor'],
  nextParams: { tabIndex: 1 },
}

/** A push brings these parameters: what can't be drawn gives way to the usual text. */
const shown = (given: unknown, usual: string): ReactNode =>
  (typeof given === 'string' && given) || isValidElement(given) ? (given as ReactNode) : usual

/** A push may lead only where pushes may lead. */
const mayLead = ({ nextPage = [], nextParams }: NavTarget) =>
  [nextPage].flat().every((name) => outsideTarget(name, nextParams))

/** The owner keeps the motorcycle. */
export function TransferCanceled({ navigation, route }: ScreenProps<TransferCanceledParams>) {
  const { title, description, imgName, isImageLarge, buttonName, nextNavigation } = route.params ?? {}
  const size = appMetrics.screenWidth * (isImageLarge ? 0.8 : 1)
  const next = nextNavigation && mayLead(nextNavigation) ? nextNavigation : TO_REQUESTS
  return (
    <ConfirmationTemplate
      footerTransparent
      imgName={imgName || 'iconTransferMotorFailed'}
      imgStyle={{ width: size, height: size }}
      title={shown(title, 'Transfer Motor Dibatalkan')}
      description={shown(description, 'Proses transfer motor telah dibatalkan. Silakan coba ajukan kembali ya.')}
      footerOptions={{
        button: [
          {
            text: 'Keluar',
            full: true,
            bordered: true,
            onPress: () => customNavigate(navigation, { navType: NavType.BACK }),
          },
          { text: buttonName || 'Lihat Detail', full: true, onPress: () => customNavigate(navigation, next) },
        ],
      }}
    />
  )
}
