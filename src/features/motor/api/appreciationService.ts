import { FETCH } from '@/data/fetch'

/** The workshop's thanks for a motorcycle, and whether they were read. */
export const appreciationService = {
  getData: (engine_number: string) => FETCH.getAppretiationData({}, { engine_number }),
  toggleReadDAC: (engine_number: string) => FETCH.toggleReadDAC({}, { engine_number }),
}
