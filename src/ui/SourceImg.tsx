import type { ReactNode } from 'react'
import type { ImageProps, ImageSourcePropType } from 'react-native'
import { Img } from '@/ui/Img'

export type SourceImgProps = Omit<ImageProps, 'source' | 'src' | 'onError'> & {
  source?: ImageSourcePropType
  uri?: string
  name?: string
  background?: boolean
  children?: ReactNode
  /** Takes the height from the picture's proportions; needs `uri` and a numeric width in `style`. */
  autoHeight?: boolean
  blured?: boolean
  withDefaultImage?: boolean
  defaultImage?: string
  withBlurResolver?: boolean
}

export function SourceImg({ uri, name, background, style, children }: SourceImgProps) {
  return (
    <Img uri={uri} name={name} background={background} style={style}>
      {children}
    </Img>
  )
}
