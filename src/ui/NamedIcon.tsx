import { Img } from '@/ui/Img'
import { findIcon } from '@/ui/icons'
import { SvgIcon } from '@/ui/SvgIcon'

interface Props {
  name: string
  /** "png" takes the name from the pictures, "svg" from the icons; without a type the icons come first. */
  type?: string
  size?: number
  color?: string
}

/** An icon that a record names, whichever of the two collections holds it. */
export function NamedIcon({ name, type, size = 24, color }: Props) {
  const isIcon = type === 'svg' || (type !== 'png' && findIcon(name))
  if (isIcon) return <SvgIcon name={name} size={size} color={color} />
  return <Img name={name} style={{ width: size, height: size }} resizeMode="contain" />
}
