import { withLookup } from './lookup'

export const appFonts = {
  family: withLookup({
    base: 'Montserrat-Medium',
    text: 'Montserrat-Medium',
    heading: 'Montserrat-Medium',
    medium: 'Montserrat-Medium',
    regular: 'Montserrat-Regular',
    semibold: 'Montserrat-SemiBold',
    bold: 'Montserrat-Bold',
    extraBold: 'Montserrat-ExtraBold',
    italic: 'Montserrat-Italic',
  }),
  size: withLookup({ extraSmall: 11, small: 12, base: 14, large: 18, extraLarge: 20, veryExtraLarge: 30 }),
  lineHeight: withLookup({ extraSmall: 15, small: 18, base: 21, large: 27, extraLarge: 30, veryExtraLarge: 45 }),
  weight: withLookup({
    thin: '100',
    extraLight: '200',
    light: '300',
    regular: '400',
    medium: '500',
    semibold: '600',
    bold: '700',
    extraBold: '800',
    black: '900',
  } as const),
  style: withLookup({ normal: 'normal', italic: 'italic' } as const),
}
