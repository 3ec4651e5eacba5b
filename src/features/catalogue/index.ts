export { openMotorDetail } from './openMotorDetail'
export { getMotorPrice, hasPriceRange } from './prices'
