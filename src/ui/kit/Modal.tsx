import { type ModalProps, Modal as Window } from 'react-native'
import { useBack } from '@/device/system/back'

/** A window over the page. The browser's back button asks it to close as a phone's does, and leaves the page alone. */
export function Modal(props: ModalProps) {
  const close = props.onRequestClose as (() => void) | undefined
  useBack(() => {
    close?.()
    return true
  }, props.visible !== false)
  return <Window {...props} />
}
