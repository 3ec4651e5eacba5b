export { BlankDetail } from './BlankDetail'
