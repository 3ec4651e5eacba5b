import { useState } from 'react'
import type { TextStyle } from 'react-native'

export function useMessageBox(configs: { textAlign?: TextStyle['textAlign'] } = {}) {
  const [{ visible, message }, setBox] = useState({ visible: false, message: '' })
  return {
    visible,
    message,
    show: (text: string) => setBox({ visible: true, message: text }),
    hide: () => setBox({ visible: false, message: '' }),
    setMessage: (text: string) => setBox((old) => ({ ...old, message: text })),
    configs: { textAlign: 'left' as TextStyle['textAlign'], ...configs },
  }
}
