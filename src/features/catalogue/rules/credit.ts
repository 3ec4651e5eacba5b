import type { DpChoice, MotorCatalogProduct, TenorChoice } from '@/data/records/catalogue'
import { formatPrice } from '@/helpers/numbers'

/** The down payments that credit is offered for. A choice is known by its place in the list. */
export const dpChoices = (motor?: MotorCatalogProduct | null): DpChoice[] =>
  (motor?.dp ?? []).map((dpNominal, id) => ({ id, dpNominal, name: formatPrice(dpNominal) }))

export const tenorChoices = (motor?: MotorCatalogProduct | null): TenorChoice[] =>
  (motor?.month ?? []).map((tenorNominal, id) => ({ id, tenorNominal, name: `${tenorNominal} Bulan` }))
