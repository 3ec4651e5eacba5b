import type { ImageStyle, StyleProp } from 'react-native'
import { isUrl } from '@/helpers/texts'
import { Img } from '@/ui/pictures/Img'

/** The person's picture: an address, a name of the picture list, or the sign that there is none. */
export const ProfilePicture = ({ avatar, style }: { avatar?: string | null; style?: StyleProp<ImageStyle> }) => (
  <Img
    name={avatar || 'profilePic'}
    isURL={isUrl(avatar) || /^(blob|file|content|data):/.test(avatar ?? '')}
    style={style}
  />
)
