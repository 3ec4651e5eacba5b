import { type BoxProps, KitBox } from './box'

/** A page's full-size ground. */
export const Container = (props: BoxProps) => <KitBox kit="Container" {...props} />
