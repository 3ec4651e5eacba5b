import { findIcon } from '@/ui/icons/index'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Img } from '@/ui/pictures/Img'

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
