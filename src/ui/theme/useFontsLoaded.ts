import { useEffect, useState } from 'react'
import { loadFonts } from './loadFonts'

/** Whether texts can be drawn: true once the fonts have loaded, or failed to. */
export function useFontsLoaded() {
  const [loaded, setLoaded] = useState(false)
  useEffect(() => {
    void loadFonts().then(() => setLoaded(true))
  }, [])
  return loaded
}
