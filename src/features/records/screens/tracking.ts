export { TrackingMotorDetailOffline } from '../tracking/TrackingMotorDetailOffline'
export { TrackingMotorDetailOnline } from '../tracking/TrackingMotorDetailOnline'
export { TrackingMotorMap } from '../tracking/TrackingMotorMap'
