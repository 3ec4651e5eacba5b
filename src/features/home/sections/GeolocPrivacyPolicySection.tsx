import { useGeolocPrivacyPolicy } from '../domicile/useGeolocPrivacyPolicy'

/** Sees to it that everybody has agreed to the privacy notice in force; draws nothing. */
export function GeolocPrivacyPolicySection() {
  useGeolocPrivacyPolicy()
  return null
}
