import { useAtomValue } from 'jotai'
import { Platform } from 'react-native'
import { modalAtom } from '@/data/atoms'
import { hideModal } from '@/data/queue'
import { useBack } from '@/device/system/back'
import { ModalsPopup } from '@/ui/popups/ModalsPopup'

/** iOS must have seen the modal leave before the handler opens something else. */
const PAUSE = 100

/** Many handlers close the modal once more: they run before the next one that waits takes its place. */
const closing = (handler?: () => void) => () => {
  hideModal()
  if (Platform.OS === 'ios') setTimeout(() => handler?.(), PAUSE)
  else handler?.()
}

/** The one modal of the app. It is gone before the handler of its button runs. */
export function GlobalModal() {
  const { visible, data = {} } = useAtomValue(modalAtom)
  const { onButtonPress, onButtonPressYes, onButtonPressNo, onModalClose, ...options } = data
  // The page beneath must not leave from under its question.
  useBack(() => {
    if (options.popupType === 'bottom-sheet' && options.sheetDismissable) closing(onModalClose)()
    return true
  }, visible)
  return (
    <ModalsPopup
      {...options}
      visible={visible}
      handleButtonPress={closing(onButtonPress)}
      handleButtonPressYes={closing(onButtonPressYes)}
      handleButtonPressNo={closing(onButtonPressNo)}
      handleRequestClose={closing(onModalClose)}
    />
  )
}
