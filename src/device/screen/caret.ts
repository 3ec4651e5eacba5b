import { Platform, type TextInputChangeEvent } from 'react-native'

/**
 * Where a field rewrites what is typed, as "Rp 1.500" does, a browser puts the caret at the end, and the next digits with
 * it. This leaves it before the same letters and digits.
 */
export function keepCaret(event: TextInputChangeEvent) {
  if (Platform.OS !== 'web') return
  const field = event.target as unknown as HTMLInputElement
  const { value } = field
  const caret = field.selectionEnd ?? value.length
  const behind = [...value.slice(caret).replace(/\W/g, '').toUpperCase()]
  if (!behind.length) return
  // An apostrophe that was typed, and is shown as another one, stays before the caret.
  const endsInSign = /\W/.test(value.charAt(caret - 1))
  queueMicrotask(() => {
    const shown = field.value.toUpperCase()
    if (field.value === value) return
    const isBehind = (sign: string) => (/\W/.test(sign) ? behind.length > 0 || !endsInSign : sign === behind.pop())
    let at = shown.length
    while (at > 0 && isBehind(shown.charAt(at - 1))) at--
    field.setSelectionRange(at, at)
  })
}
