import { useLook } from './look'
import { Text, type TextProps } from './Text'

/** The label in the row of a bare text field. */
export function Label({ style, ...props }: TextProps & { focused?: boolean }) {
  const look = useLook('Label', props)
  return <Text {...look.rest} style={[look.style, style]} />
}
