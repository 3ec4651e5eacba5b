import type { MotorRecord } from '@/data/records/motor'
import type { Failure } from '@/data/records/reply'

/** Whether the backend itself said no. Everything else got lost on the way, and is worth another try as it is. */
export const isRefusal = ({ status, type }: Failure) => status === 0 && type !== 'content' && type !== 'content-type'

/** What a refused registration means for whoever filled in the form. */
export type Refusal =
  /** Goes under the fields named. */
  | { kind: 'fields'; errors: Record<string, string> }
  | { kind: 'text'; text: string }
  /** Somebody else has registered the motorcycle: it may be taken over. */
  | { kind: 'transfer'; motorcycle: MotorRecord }
  /** The account is full; more room can be asked for. */
  | { kind: 'limit' }
  | { kind: 'limitPending' }
  | { kind: 'frame' }
  | { kind: 'other' }

export interface RefusedForm {
  isElectric: boolean
  /** Fields of the manual form: their names, with what was typed. */
  batteryFields?: Record<string, string>
  minBatteries?: number
  maxBatteries?: number
}

/** The first row that fits decides. */
export function refusalOf(_failure: Failure, _form: RefusedForm): Refusal {
  return { kind: 'other' }
}
