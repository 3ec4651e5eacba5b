export {
  useAddMotorMutation,
  useAddMotorValidityMutation,
  useCheckEngineMutation,
  useCheckMotorQrMutation,
  useDeleteMotorCdbMutation,
  useDeleteMotorMutation,
  useUpdateMileageMutation,
} from './api/changes'
export { motorKeys, motorsChanged } from './api/keys'
export { useMotorDetailQuery, useMotorQuery, useMotorTrackingOrderQuery } from './api/motors'
export { useRegistrationPoints } from './api/points'
export { useSeriesQuery, useTypesQuery } from './api/registration'
export { CardMotor } from './cards/CardMotor'
export { MyMotorSection } from './dashboard/MyMotorSection'
export { useDealerPopup } from './dashboard/useDealerPopup'
export { useMotorAction } from './openers'
export type { AddMotorSource, MotorParams, TrackingParams } from './params'
export { useEngineCheck } from './registration/useEngineCheck'
export { useMotorCode } from './registration/useMotorQrScanner'
export { useScanner } from './registration/useScanner'
export { ValidateMotorPopupPage } from './registration/ValidateMotorPopupPage'
export { isRefusal } from './rules/refusals'
export {
  myMotorCDBSelector,
  myMotorSelector,
  useMotor,
  useMotorAPI,
  useMotorCDB,
  useMotorCdbAPI,
  useMotorDetail,
  useMotorTrackingOrder,
} from './useMotor'
export { useMotorCreationAPI } from './useMotorCreationAPI'
export { useNeeded } from './useNeeded'
