/** Tells in a slim strip where the person is. */
export const LocationPickerSection = () => null
