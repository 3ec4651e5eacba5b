import type { StripProps } from '../dashboard/types'

/** Motorcycles of the catalogue. */
export const CatalogMotorSection = (_props: StripProps) => null
