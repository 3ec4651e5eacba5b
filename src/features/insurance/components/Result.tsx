import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { usePageBack } from '@/ui/pages/usePageBack'
import { appMetrics } from '@/ui/theme'

interface Props {
  imgName: string
  title: string
  description: string
  buttonText?: string
  /** The picture's side, as a part of the screen's width. */
  size?: number
  onLeave: () => unknown
  onBack?: () => unknown
}

/** How something ended. Back leads on too: there is no way into what is over, least of all to its payment. */
export function Result({ buttonText = 'Lanjut', size = 0.8, onLeave, onBack = onLeave, ...texts }: Props) {
  usePageBack(onBack)
  const side = appMetrics.screenWidth * size
  return (
    <ConfirmationTemplate
      {...texts}
      imgStyle={{ width: side, height: side }}
      footerTransparent
      footerOptions={{ button: [{ text: buttonText, full: true, onPress: onLeave }] }}
    />
  )
}
