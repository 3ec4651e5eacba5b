export { FaqMotorDetail } from './FaqMotorDetail'
export { MotorFaqList } from './MotorFaqList'
