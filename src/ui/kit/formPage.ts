import { createContext, use, useEffect, useRef, useState } from 'react'
import { Platform, type ScrollView, type View } from 'react-native'
import { keepFocus } from '@/device/screen/keyboard'

/** An error that comes so soon after a press on the page's main button was caused by it, and is scrolled into sight. */
const ANSWER_TIME = 1500
const ROOM_ABOVE = 32
/** Room above a wrong field for the question that it answers. */
const ROOM_FOR_QUESTION = 96
const ROOM_BELOW = 16

type Press = () => void

/** What the fields and buttons of one page know of each other. */
export function createFormPage() {
  const wrong = new Set<View>()
  const submits: { current: Press | null }[] = []
  const asked = new Set<() => void>()
  const scroller: { view: ScrollView | null; top: View | null } = { view: null, top: null }
  let askedAt = Number.NEGATIVE_INFINITY
  let timer: ReturnType<typeof setTimeout> | undefined

  const placeOf = (view: View) =>
    new Promise<{ y: number; height: number }>((resolve) =>
      view.measureInWindow((_x, y, _width, height) => resolve({ y, height })),
    )

  async function showFirstWrong() {
    const { view, top } = scroller
    if (!view || !top || wrong.size === 0) return
    askedAt = Number.NEGATIVE_INFINITY
    const [start, ...fields] = await Promise.all([top, ...wrong].map(placeOf))
    const first = Math.min(...fields.map(({ y }) => y))
    view.scrollTo({ y: Math.max(0, first - (start?.y ?? 0) - ROOM_FOR_QUESTION), animated: true })
  }
  const look = () => {
    if (Date.now() - askedAt > ANSWER_TIME) return
    clearTimeout(timer)
    timer = setTimeout(showFirstWrong, 50)
  }

  return {
    scroller,
    /** What has come up below the part of the page that can be seen comes into sight, its beginning in any case. */
    async reveal(part: View) {
      const { view, top } = scroller
      if (!view || !top) return
      const [frame, start, found] = await Promise.all([placeOf(view as unknown as View), placeOf(top), placeOf(part)])
      const hidden = found.y + found.height + ROOM_BELOW - (frame.y + frame.height)
      const by = Math.min(hidden, found.y - frame.y - ROOM_ABOVE)
      if (by > 0) view.scrollTo({ y: frame.y - start.y + by, animated: true })
    },
    /** The page's main button was pressed: the first field that turns out wrong comes into sight. */
    submitted() {
      askedAt = Date.now()
      look()
    },
    /** The page's main button was pressed while it is off: what is missing says so, and comes into sight. */
    ask() {
      for (const tell of asked) tell()
      askedAt = Date.now()
      look()
    },
    onAsked(tell: () => void) {
      asked.add(tell)
      return () => {
        asked.delete(tell)
      }
    },
    addWrong(field: View) {
      wrong.add(field)
      look()
      return () => {
        wrong.delete(field)
      }
    },
    addSubmit(press: { current: Press | null }) {
      submits.push(press)
      return () => {
        submits.splice(submits.indexOf(press), 1)
      }
    },
    /** Enter in a field does what the page's main button does, and stays there for a correction. */
    submit() {
      const press = submits.at(-1)?.current
      if (press) keepFocus()
      press?.()
    },
  }
}

export type FormPage = ReturnType<typeof createFormPage>
export const FormPageContext = createContext<FormPage | null>(null)

/** A keyboard's Enter sends the form. On the phone the same key only puts the keyboard away. */
export function useEnter() {
  const page = use(FormPageContext)
  return Platform.OS === 'web' ? () => page?.submit() : undefined
}

/** For the outermost view of a form field. */
export function useWrongField(isWrong: boolean) {
  const page = use(FormPageContext)
  const field = useRef<View>(null)
  useEffect(() => {
    if (page && isWrong && field.current) return page.addWrong(field.current)
  }, [page, isWrong])
  return field
}

/** For the bar around the page's main button. It gets the presses that the button doesn't take while it is off. */
export function useAsking() {
  const page = use(FormPageContext)
  return page && { onStartShouldSetResponder: () => true, onResponderRelease: page.ask }
}

/** Whether something says that it is missing: not before the main button was pressed without it. */
export function useMissing(isMissing: boolean) {
  const page = use(FormPageContext)
  const [isAsked, setAsked] = useState(false)
  useEffect(() => page?.onAsked(() => setAsked(true)), [page])
  return isAsked && isMissing
}

export interface Needed {
  /** What is wrong in any case. */
  error?: string | null
  /**
   * The page's main button waits for it, and asks for it when pressed too early. A check says what is wrong with a value
   * that isn't enough.
   */
  needed?: boolean | ((value: string) => string | null | undefined)
}

/** What a field without a value says. Some labels already ask for it. */
const emptyError = (label: string) =>
  /^(Pilih|Masukkan|Silah?kan) /.test(label) ? label : `${label.replace(/\*$/, '')} wajib diisi`

/** What a field says below itself, and the reference for its outermost view. */
export function useFieldError({ error, needed }: Needed, value?: string | null, label?: unknown, placeholder?: string) {
  const text = String(value ?? '')
  const empty = typeof label === 'string' && label ? emptyError(label) : placeholder
  const wrong = text.trim() ? typeof needed === 'function' && needed(text) : empty
  const isAsked = useMissing(!!needed && !!wrong)
  const said = error || (isAsked && wrong) || undefined
  return { error: said, box: useWrongField(!!said) }
}
