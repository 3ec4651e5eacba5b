import { use, useEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import { FormPageContext } from './formPage'

interface ComesUpProps extends ViewProps {
  /** What has just been chosen. Without it nobody asked for this part, and the page stays where it is. */
  after: unknown
}

/** What a choice brings up: it comes into sight, also below the part of the page that was seen. */
export function ComesUp({ after, ...view }: ComesUpProps) {
  const page = use(FormPageContext)
  const part = useRef<View>(null)
  useEffect(() => {
    if (after && part.current) void page?.reveal(part.current)
  }, [after, page])
  return <View ref={part} {...view} />
}
