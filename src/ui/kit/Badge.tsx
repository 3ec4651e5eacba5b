import { type BoxProps, KitBox } from './box'

/** A small pill around a short text. */
export const Badge = (props: BoxProps<'primary' | 'info' | 'success' | 'warning' | 'danger'>) => (
  <KitBox kit="Badge" {...props} />
)
