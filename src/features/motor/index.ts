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
export { MyMotorSection } from './MyMotorSection'
export type { AddMotorSource, MotorParams, TrackingParams } from './params'
export { isRefusal } from './registration/refusals'
export { useEngineCheck } from './registration/useEngineCheck'
export { useMotorCode } from './registration/useMotorQrScanner'
export { useScanner } from './registration/useScanner'
export { ValidateMotorPopupPage } from './registration/ValidateMotorPopupPage'
export { useDealerPopup } from './useDealerPopup'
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
export { useMotorAction } from './useMotorAction'
export { useMotorCreationAPI } from './useMotorCreationAPI'
export { useNeeded } from './useNeeded'
