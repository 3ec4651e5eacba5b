import { FETCH } from '@/data/fetch'
import { idPath } from '@/data/request'
import { dataOf, dataOr } from '@/data/services/answer'

type Id = number | string

/** The grade certificate of a registered motorcycle. */
export const certificationService = {
  get: (motorId: Id) => dataOf(FETCH.getMotorCertificationV2({}, {}, motorId)),
  getDetail: (motorId: Id, certificateId: Id) =>
    dataOf(FETCH.getMotorCertificationDetailV2({}, {}, idPath(motorId, certificateId))),
  request: (motorcycle_id: Id) => dataOr(FETCH.requestMotorCertificationV2({}, { motorcycle_id }), null),
  confirm: (motorcycle_id: Id) => dataOf(FETCH.postMotorCertConfirmation({}, { motorcycle_id })),
}
