import { type BoxProps, KitBox } from '@/ui/kit/box'

/** A tab's title with whatever stands beside it. */
export const TabHeading = (props: BoxProps<'active' | 'scrollable'>) => <KitBox kit="TabHeading" {...props} />
