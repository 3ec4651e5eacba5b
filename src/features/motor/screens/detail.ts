// One motorcycle: its page, QR code, grading, changes.

export { MotorDetailContainer as Motor_Detail } from './MotorDetailContainer'
