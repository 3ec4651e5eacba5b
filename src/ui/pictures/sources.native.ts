import type { ImageSourcePropType } from 'react-native'
import { bundled } from './generated/bundled'

export const sources: Record<string, ImageSourcePropType> = Object.setPrototypeOf(bundled, null)
