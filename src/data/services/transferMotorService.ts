import { FETCH } from '@/data/fetch'

export const transferMotorService = {
  /** The transfers that wait for this person's word, and those that the person asked for. */
  getTransferMotor: () => FETCH.getTransferMotor({ requestName: 'getTransferMotor' }, {}),
}
