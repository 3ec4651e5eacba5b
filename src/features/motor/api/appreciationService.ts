import { FETCH } from '@/data/fetch'

/** The workshop's thanks for a motorcycle, and whether they were read. */
export const appreciationService = {
  getData: (engine_number: string) => FETCH.getAppretiationData({ requestName: 'getApprec' }, { engine_number }),
  toggleReadDAC: (engine_number: string) => FETCH.toggleReadDAC({ requestName: 'toggleReadDAC' }, { engine_number }),
}
