export { GlobalConfirmationContainer } from './GlobalConfirmationContainer'
export { GotPoint } from './GotPoint'
export { ComponentContent } from './gallery/ComponentContent'
export { SelectListContainer as SelectList } from './SelectList'
