import { Platform, type TextInputChangeEvent } from 'react-native'

/**
 * Where a field rewrites what is typed, as "Rp 1.500" does, a browser puts the caret at the end, and the next digits with
 * it. This leaves it before the same letters and digits.
 */
export function keepCaret(event: TextInputChangeEvent) {
  if (Platform.OS !== 'web') return
  const field = event.target as unknown as HTMLInputElement
  const { value, selectionEnd } = field
  const behind = [
    ...value
      .slice(selectionEnd ?? value.length)
      .replace(/\W/g, '')
      .toUpperCase(),
  ]
  if (!behind.length) return
  queueMicrotask(() => {
    const shown = field.value.toUpperCase()
    if (field.value === value) return
    let at = shown.length
    while (at > 0 && (/\W/.test(shown.charAt(at - 1)) || shown.charAt(at - 1) === behind.pop())) at--
    field.setSelectionRange(at, at)
  })
}
