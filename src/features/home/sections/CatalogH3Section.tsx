import type { StripProps } from '../dashboard/types'

/** Parts, oil and accessories of the shop. */
export const CatalogH3Section = (_props: StripProps) => null
