import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { isUrl } from '@/helpers/texts'
import { SourceImg } from '@/ui/SourceImg'
import { appColors } from '@/ui/theme'

interface OfferPictureProps {
  /** A web address, or a name of the picture list. */
  image?: string | null
  /** Stands in for a picture that is missing or fails to load. */
  defaultImage?: string
  style?: StyleProp<ViewStyle>
}

/** The whole picture, with a blurred copy of it where it leaves its box free. */
export function OfferPicture({ image, defaultImage = 'defaultBanner', style }: OfferPictureProps) {
  const source = isUrl(image) ? { uri: image as string } : { name: image || defaultImage }
  return (
    <View style={[styles.box, style]}>
      <SourceImg
        // Another address gets another try.
        key={image}
        {...source}
        blured
        withDefaultImage
        defaultImage={defaultImage}
        style={styles.picture}
      />
    </View>
  )
}

/** A vendor's logo in its round frame. */
export const VendorLogo = ({ logo, size = 50 }: { logo?: string | null; size?: number }) =>
  logo ? <OfferPicture image={logo} style={[styles.logo, { width: size, height: size }]} /> : null

const { newSoftGray, white } = appColors.collection

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: newSoftGray },
  picture: { width: '100%', height: '100%' },
  logo: { borderRadius: 100, borderWidth: 1, borderColor: newSoftGray, backgroundColor: white },
})
