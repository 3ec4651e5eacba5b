import type { ImageSourcePropType } from 'react-native'
import { names } from './generated/names'

/** Every picture is a file of its own beside the page, fetched when it is first shown. */
export const sources: Record<string, ImageSourcePropType> = Object.create(null)

for (const [size, list] of Object.entries(names)) {
  const [width, height] = size.split('x').map(Number)
  for (const name of list.split(' ')) sources[name] = { uri: `/pictures/${name}.svg`, width, height }
}
