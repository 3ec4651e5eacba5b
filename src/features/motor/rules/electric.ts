import type { PrefilledMotorData } from '@/data/records/motor'
import { normalizeBoolean } from '@/helpers/params'

interface ElectricParts {
  isElectric: boolean
  /** Serial ids. */
  batteries: string[]
  charger: string
}

type SalesRecord = Partial<PrefilledMotorData> & Record<string, unknown>

const firstOf = <Value>(motor: SalesRecord, names: string[], isValid: (value: unknown) => value is Value) =>
  names.map((name) => motor[name]).find(isValid)
const isFilledText = (value: unknown): value is string => typeof value === 'string' && value !== ''

/** Reads the fields of an electric motorcycle, whose names are written in three ways in the sales records. */
export const readElectricParts = (motor: SalesRecord): ElectricParts => ({
  isElectric: ['IsEv', 'isEv', 'is_ev'].some((name) => normalizeBoolean(motor[name])),
  batteries: firstOf(motor, ['BatterySerialID', 'batterySerialId', 'battery_serial_id'], Array.isArray) ?? [],
  charger: firstOf(motor, ['ChargerID', 'chargerId', 'charger_id'], isFilledText) ?? '',
})
