import { Img } from '@/ui/Img'
import { findIcon } from '@/ui/icons'
import { SvgIcon } from '@/ui/SvgIcon'

interface Props {
  name: string
  size?: number
  color?: string
}

/** A control's sign: the line drawing of that name, or the picture where there is none. */
export const NamedIcon = ({ name, size = 24, color }: Props) =>
  findIcon(name) ? (
    <SvgIcon name={name} size={size} color={color} />
  ) : (
    <Img name={name} style={{ width: size, height: size }} resizeMode="contain" />
  )
