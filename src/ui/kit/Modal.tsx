import { type ModalProps, Modal as Window } from 'react-native'
import { useBack } from '@/device/system/back'
import { useIsInFront } from '@/ui/pages/useIsInFront'

/**
 * A window over its page; while another page is in front, it waits beneath with its own. Outside the pages it lies over all
 * of them. The browser's back button asks it to close as a phone's does, and leaves the page alone.
 */
export function Modal(props: ModalProps) {
  const isInFront = useIsInFront()
  const close = props.onRequestClose as (() => void) | undefined
  useBack(
    () => {
      close?.()
      return true
    },
    isInFront && props.visible !== false,
  )
  return isInFront ? <Window {...props} /> : null
}
