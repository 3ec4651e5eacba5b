import type { ComponentType, ReactNode } from 'react'
import type { ModalProps } from 'react-native'

export const OrvelpayTransactionEventName = {
  CompleteTransactionHistory: 'CompleteTransactionHistory',
  CheckTransactionStatus: 'CheckTransactionStatus',
  ShowTransactionHistory: 'ShowTransactionHistory',
  Forbidden: 'Forbidden',
} as const

type OrvelpayEventName = (typeof OrvelpayTransactionEventName)[keyof typeof OrvelpayTransactionEventName]

/** A payment as the wallet tells it. */
export interface OrvelpayTransaction {
  transactionId: string
  /** SUCCESS, PENDING, VOID or FORBIDDEN. */
  status: string
  merchantName?: string
  amount?: number
  time?: string
}

/** What the wallet reports; `params` and the handlers are those that the asking screen handed over. */
export interface OrvelpayEvent<Params = unknown> {
  status: OrvelpayEventName
  data?: OrvelpayTransaction
  params?: Params
  onSuccess?: (data: OrvelpayTransaction | undefined, params: Params | undefined) => void
  onError?: (error: unknown) => void
}

export interface OrvelpayConfig {
  authToken: string
  refreshToken: string
  sdkToken: string
}

export interface OrvelpayQrisProviderProps {
  config: OrvelpayConfig
  // biome-ignore lint/suspicious/noExplicitAny: the params are whatever the asking screen handed over
  callbackFn: (event: OrvelpayEvent<any>) => void
  /** Nobody knows whether a payment was made. */
  onUnheard: () => void
  /** What the payment page is drawn in. It belongs to the page around, and takes the back button. */
  Window: ComponentType<ModalProps>
  children?: ReactNode
}

/** A shop whose QRIS code can be paid. */
export interface WalletMerchant {
  id: string
  name: string
  city: string
  /** Codes with a fixed amount leave nothing to type. */
  amount?: number
}
