import type { TrackingOrderRecord } from '@/data/records/tracking'
import { isTivaro } from '@/device/system/build'
import { formatIfDate } from './dates'
import type { FieldProps } from './sections'

/** Returns the fields about the motorcycle, for orders made online or at a dealer. */
export function motorFields(
  order: TrackingOrderRecord,
  trackingType = 'online',
  hasArrival: boolean = isTivaro,
): FieldProps[] {
  const { color, engine_number, estimated_delivery_date, estimated_time_arrival } = order
  const isOffline = trackingType === 'offline'
  const { name, ...colorCodes } = color ?? {}
  const arrival = (hasArrival && formatIfDate(estimated_time_arrival)) || undefined
  const estimate = arrival ?? (hasArrival ? estimated_delivery_date : formatIfDate(estimated_delivery_date))
  const fields: FieldProps[] = [
    { label: 'Tipe Motor', value: order.product?.name || order.motor_type },
    { label: 'No. Mesin', value: engine_number },
    { label: 'Tahun', value: order.year || order.assembly_year },
    {
      label: 'Warna',
      value: name,
      colors: (isOffline ? Object.values(colorCodes) : [colorCodes.hex_1, colorCodes.hex_2]).filter(Boolean),
    },
  ]
  if (isOffline) fields.push({ label: 'Estimasi Pengiriman', value: estimate })
  else if (hasArrival) fields.push({ label: 'Estimasi Sampai', value: estimate })
  fields.push({ label: isOffline ? 'Atas nama STNK' : 'Atas Nama STNK', value: order.stnk_name })
  return fields.map((field) => ({ ...field, value: field.value || '-' }))
}
