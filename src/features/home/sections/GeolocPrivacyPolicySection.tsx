/** Asks for agreement to the privacy policy in force. */
export const GeolocPrivacyPolicySection = () => null
