import type { TransferMotorStatus, TransferMotorType } from '@/helpers/enums'

interface Account {
  id?: number
  name?: string
  phone_number?: string
}

/** A motorcycle on its way from one account to another. */
export interface TransferMotorRecord {
  id: number
  date?: string
  image?: string
  engine_number?: string
  type?: string
  series?: string
  vehicle_number?: string
  status?: TransferMotorStatus
  /** Who gives it. */
  prev_user?: Account
  /** Who asked for it. */
  new_user?: Account
  /** What the owner gives up along with it, in words. */
  warning?: string
}

/** A waiting transfer as a card of the home page. */
export interface TransferMotorCardEntry
  extends Pick<TransferMotorRecord, 'id' | 'type' | 'series' | 'prev_user' | 'new_user'> {
  tmType?: TransferMotorType
  /** The person has put the card away. */
  isClose?: boolean
}

/** The transfers that wait for this person's word, and those that the person asked for. */
export interface TransferMotorLists {
  approval?: TransferMotorRecord[]
  request?: TransferMotorRecord[]
}
