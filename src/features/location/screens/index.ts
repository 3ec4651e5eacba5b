export { SelectMapPinPointContainer as SelectMapPinPoint } from './SelectMapPinPoint'
