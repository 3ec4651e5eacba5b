// One motorcycle: its page, QR code, grading, changes.

export { MotorDetailContainer as Motor_Detail } from './MotorDetailContainer'
export { MotorQrContainer as Motor_QR } from './MotorQrContainer'
