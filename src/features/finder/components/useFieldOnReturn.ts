import { useIsFocused } from '@react-navigation/native'
import { type RefObject, useEffect, useRef } from 'react'
import type { InputField } from '@/ui/kit/Input'

/** Lets a page above ask for this page's field: a hidden field takes no focus, so it waits until the page is back. */
export function useFieldOnReturn(field: RefObject<InputField | null>) {
  const isFocused = useIsFocused()
  const isWanted = useRef(false)
  useEffect(() => {
    if (isFocused && isWanted.current) field.current?.focus()
    else if (!isFocused) field.current?.blur()
    isWanted.current = false
  }, [isFocused, field])
  return () => {
    isWanted.current = true
  }
}
