export { GlobalConfirmationContainer } from './GlobalConfirmationContainer'
export { GotPoint } from './GotPoint'
export { SelectListContainer as SelectList } from './SelectList'
