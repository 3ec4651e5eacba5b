import type { ImageSourcePropType } from 'react-native'
import { buildConfig } from '@/device/system/build'
import type { PictureName } from './generated/names'
import { sources } from './sources'

export type { PictureName } from './generated/names'

type Pictures = Record<PictureName, ImageSourcePropType> & Record<string, ImageSourcePropType | undefined>

// An edition with marks of its own shows them wherever the first one's stand.
for (const name of ['logo', 'logoMini', 'logoMiniWhite']) {
  const own = sources[`${name}_${buildConfig.uniqueName}`]
  if (own) Object.defineProperty(sources, name, { value: own })
}

/** The app's own pictures by name; a name that it lacks gives nothing. */
export const imageList = sources as Pictures
/** The same, for code that knows it by its constant's name. */
export const IMAGE_LIST = imageList
