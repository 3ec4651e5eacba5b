// One motorcycle: its page, QR code, grading, changes.

export { AppreciationDetail } from './AppreciationDetail'
export { AppreciationLanding } from './AppreciationLanding'
export { MotorCertification as Motor_Certification } from './MotorCertification'
export { MotorCertificationConfirmation as Motor_CertificationConfirmation } from './MotorCertificationConfirmation'
export { MotorCertificationDetail as Motor_CertificationDetail } from './MotorCertificationDetail'
export { MotorCertificationProceed as Motor_CertificationProceed } from './MotorCertificationProceed'
export { MotorCertificationRecommendation as Motor_CertificationRecommendation } from './MotorCertificationRecommendation'
export { MotorDetailContainer as Motor_Detail } from './MotorDetailContainer'
export { MotorQrContainer as Motor_QR } from './MotorQrContainer'
export { MotorUpdateMileage as Motor_UpdateMileage } from './MotorUpdateMileage'
