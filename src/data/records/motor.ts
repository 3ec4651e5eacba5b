import type { ServerFlag } from './profile'

/** A registered motorcycle. */
export interface MotorRecord {
  id: number | string
  engine_number: string
  vehicle_number?: string
  /** Name of the motorcycle's type. */
  type?: string
  motor_type_id?: number | string
  motor_unit_id?: number | string
  assembly_year?: number | string
  mileage?: number
  /** Expiry date of the vehicle registration. */
  stnk_date?: string
  image?: string
  next_service_date?: string
  pa_insurance_date?: string
  /** Belongs to another main dealer than the edition's. */
  is_cross_md?: ServerFlag
  is_validate?: ServerFlag
  /** 1 when the record was made from the dealer's sales data. */
  is_prepopulated?: number
  scan_barcode_kpb?: ServerFlag
  contract_service?: Record<string, unknown> | null
  IsEv?: ServerFlag
  isEv?: ServerFlag
  is_ev?: ServerFlag
  BatterySerialID?: string[]
  batterySerialId?: string[]
  battery_serial_id?: string[]
  ChargerID?: string
  chargerId?: string
  charger_id?: string
}
