import { isUrl } from '@/helpers/texts'
import { Img, type ImgProps } from '@/ui/pictures/Img'

/** The backend names pictures by their address or by a name of the picture list. */
export const Picture = ({ name, ...props }: Omit<ImgProps, 'isURL' | 'uri'>) => (
  <Img {...props} name={name} isURL={isUrl(name)} />
)
