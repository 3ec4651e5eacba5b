import { useEffect, useRef, useState } from 'react'

const QUIET_TIME = 1000

/** What is typed, and what is looked for: once nothing has been typed for a second. */
export function useSearch(onSearch: (text: string) => void) {
  const [text, setText] = useState('')
  const [search, setSearch] = useState('')
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(waiting.current), [])

  return {
    text,
    search,
    type: (typed: string) => {
      setText(typed)
      clearTimeout(waiting.current)
      waiting.current = setTimeout(() => {
        setSearch(typed.trim())
        onSearch(typed.trim())
      }, QUIET_TIME)
    },
    clear: () => {
      clearTimeout(waiting.current)
      setText('')
      setSearch('')
    },
  }
}
