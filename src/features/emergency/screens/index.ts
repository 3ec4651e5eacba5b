export { EmergencyServiceForm } from './EmergencyServiceForm'
export { MapPickerContainer as MapPicker } from './MapPicker'
export { ReasonContainer } from './ReasonContainer'
export { ConfirmationLocation, EmergencyMechanicConfirmation } from './results'
