/** A genuine label on oil or a spare part, as the backend knows it. */
export interface OilScanRecord {
  product_image?: string
  product_name?: string
  /** How often it has been checked, this time included. */
  scan_count?: number
  url?: string
  serial_number?: string
  product_description?: string
  product_spec?: string
  product_disclaimer?: string
  /** The part of the service whose label is still to be scanned. */
  next_claim?: string | null
}

export interface OilScanRequest {
  qr: { url: string; hashcode: string }
  qrcode: string
  counting: true
  device_id: string
  latitude: number | null
  longitude: number | null
  /** "2026-12-22 09:30:00" */
  scan_date: string
}

/** A label that belongs to a service which is being done. */
export interface OilClaimRequest extends OilScanRequest {
  customerData: { name: string; address: string; zipcode: null }
  branch_code: string
  booking_number: string
}

export interface OilClaimResult {
  point?: { point?: number }
  claim?: OilScanRecord
}
