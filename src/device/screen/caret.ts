import { Platform, type TextInputChangeEvent } from 'react-native'

/**
 * Where a field rewrites what is typed, as "Rp 1.500" does, a browser puts the caret at the end, and the next digits with
 * it. This puts it back between what was before it and what was behind it.
 */
export function keepCaret(event: TextInputChangeEvent) {
  if (Platform.OS !== 'web') return
  const field = event.target as unknown as HTMLInputElement
  const { value } = field
  const caret = field.selectionEnd ?? value.length
  if (caret === value.length) return
  // Nothing was typed then: the caret goes on over the dot that the field has put back.
  const isDelete = (event.nativeEvent as unknown as InputEvent).inputType === 'deleteContentForward'
  const typed = isDelete ? '' : value.charAt(caret - 1)
  queueMicrotask(() => {
    if (field.value === value) return
    const at = placeIn(field.value, typed, value.slice(caret))
    field.setSelectionRange(at, at)
  })
}

const signsBefore = (text: string) => /^\W*/.exec(text)?.[0].length ?? 0

/** The place in `shown` after the sign `typed` and before the text `behind`, of which signs may be gone, or others. */
function placeIn(shown: string, typed: string, behind: string) {
  // The same letters and digits are still behind the caret: it belongs before the first, or among the signs there.
  const letters = behind.replace(/\W/g, '').replace(/\w/g, '$&\\W*')
  const first = shown.search(new RegExp(`\\W*${letters}$`, 'i'))
  if (first < 0) return shown.length
  const last = first + signsBefore(shown.slice(first))
  for (let at = last; at >= first; at--) if (shown.charAt(at - 1).toUpperCase() === typed.toUpperCase()) return at
  // What was typed is refused, or shown as another sign.
  return Math.max(first, last - signsBefore(behind))
}
