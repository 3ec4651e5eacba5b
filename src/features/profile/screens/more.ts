export { AddressPickerContainer } from './AddressPickerContainer'
