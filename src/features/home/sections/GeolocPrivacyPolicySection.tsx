import { useGeolocPrivacyPolicy } from '../domicile/useGeolocPrivacyPolicy'

/** Asks for consent to the current privacy policy if it is missing. Renders nothing. */
export function GeolocPrivacyPolicySection() {
  useGeolocPrivacyPolicy()
  return null
}
