import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useState } from 'react'

/** True while the screen around is the one in front; also where there is no navigator. */
export function useIsInFront() {
  const navigation = use(NavigationContext)
  const [inFront, setInFront] = useState(() => navigation?.isFocused() ?? true)
  useEffect(() => {
    if (!navigation) return
    setInFront(navigation.isFocused())
    const offs = [
      navigation.addListener('focus', () => setInFront(true)),
      navigation.addListener('blur', () => setInFront(false)),
    ]
    return () => {
      for (const off of offs) off()
    }
  }, [navigation])
  return inFront
}
