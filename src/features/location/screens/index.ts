export { SelectMapPinPoint } from './SelectMapPinPoint'
