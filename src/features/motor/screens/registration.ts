// Adding a motorcycle: scanning, searching, forms, the result and its rewards.

export { AddMotorLanding as Motor_SearchEngine } from './AddMotorLanding'
export { AddMotorQrScanner as ScannerAddMotor } from './AddMotorQrScanner'
export { CameraMotor as Motor_CameraMotor } from './CameraMotor'
export { ConfirmationLimitMotor } from './ConfirmationLimitMotor'
export { MotorAddLimitConfirmation as Motor_AddLimiterConfirm } from './MotorAddLimitConfirmation'
export { MotorAddLimitForm as Motor_AddLimiterForm } from './MotorAddLimitForm'
export { MotorManualAdd as Motor_ManualAdd } from './MotorManualAdd'
export { MotorPrePopulated as Motor_AddPoliceNumber } from './MotorPrePopulated'
export { MotorUpdate as Motor_Update } from './MotorUpdate'
export { ScanComplete as Motor_ScanComplete } from './ScanComplete'
export { ScanMotorFail as ScannerAddMotorFail } from './ScanMotorFail'
