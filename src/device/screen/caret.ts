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

const isSign = (text: string) => /\W/.test(text)
const signsBefore = (text: string) => /^\W*/.exec(text)?.[0].length ?? 0

/** Where in `shown` begins what is left of the text `behind`: an amount drops its leading zeros, a full field the end. */
function startOf(behind: string, shown: string) {
  let letters = behind.replace(/\W/g, '').toUpperCase()
  let at = shown.length
  for (; at > 0; at--) {
    const letter = shown.charAt(at - 1).toUpperCase()
    if (isSign(letter)) continue
    const place = letters.lastIndexOf(letter)
    if (place < 0) break
    letters = letters.slice(0, place)
  }
  return at
}

/** The place in `shown` after the sign `typed` and before the text `behind`, of which signs may be gone, or others. */
function placeIn(shown: string, typed: string, behind: string) {
  // The caret belongs before the first letter or digit that was behind it, or among the signs there.
  const first = startOf(behind, shown)
  const last = first + signsBefore(shown.slice(first))
  for (let at = last; at >= first; at--) if (shown.charAt(at - 1).toUpperCase() === typed.toUpperCase()) return at
  // What was typed is refused, or shown as another sign.
  return Math.max(first, last - signsBefore(behind))
}
