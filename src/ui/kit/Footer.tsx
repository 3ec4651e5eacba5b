import { type BoxProps, KitBox } from './box'

/** A bar at the bottom of a page, as high as its content. */
export const Footer = (props: BoxProps) => <KitBox kit="Footer" {...props} />
