import { useEffect, useState } from 'react'
import { loadFonts } from './loadFonts'

/** Turns true once texts can be drawn in their own face. */
export function useFonts() {
  const [loaded, setLoaded] = useState(false)
  useEffect(() => {
    void loadFonts().then(() => setLoaded(true))
  }, [])
  return loaded
}
