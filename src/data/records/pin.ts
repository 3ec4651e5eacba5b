export interface PinActivity {
  /** -1: no PIN yet; 0: it has expired; -2, made by the app: not entered on this device since sign-in. */
  status: number
  message?: string
}

export interface Suspension {
  is_booking?: boolean
  is_voucher?: boolean
}

/** The whole answer: a blocked account comes as a refusal that carries data. */
export interface PinStatus {
  status: number
  msg?: string
  data?: {
    title?: string
    description?: string
    /** As the backend spells it; `suspend` is the one to read. */
    supend?: Suspension
    suspend?: Suspension
    failed?: {
      loyalty?: { attempt?: number; max_attempt?: number; message?: { title?: string; description?: string } }
    }
  }
}

export interface NewPin {
  pin: string
  confirm_pin: string
}
