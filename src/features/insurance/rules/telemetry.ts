import type { InsuranceCard } from './cards'

/** What may be told of an insurance: nothing that names a person. */
export function telemetryOf({ id, insurance }: InsuranceCard) {
  const { type, status, value_of_coverage, expired } = insurance
  return { id: id ?? null, id_asuransi: id ?? null, data_asuransi: { type, status, value_of_coverage, expired } }
}
