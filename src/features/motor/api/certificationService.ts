import { FETCH } from '@/data/fetch'
import { idPath } from '@/data/request'
import { dataOf } from '@/data/services/answer'

type Id = number | string

/** The grade certificate of a registered motorcycle. */
export const certificationService = {
  get: (motorId: Id) => dataOf(FETCH.getMotorCertificationV2({ requestName: 'motorCertification' }, {}, motorId)),
  getDetail: (motorId: Id, certificateId: Id) =>
    dataOf(
      FETCH.getMotorCertificationDetailV2({ requestName: 'motorCertification' }, {}, idPath(motorId, certificateId)),
    ),
  request: (motorcycle_id: Id) =>
    dataOf(FETCH.requestMotorCertificationV2({ requestName: 'requestMotorCertification' }, { motorcycle_id })),
  confirm: (motorcycle_id: Id) =>
    dataOf(FETCH.postMotorCertConfirmation({ requestName: 'requestMotorCertification' }, { motorcycle_id })),
}
