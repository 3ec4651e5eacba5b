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
