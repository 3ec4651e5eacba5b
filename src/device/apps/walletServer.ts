import { hex } from '@scure/base'
import type { OrvelpayConfig, OrvelpayTransaction, WalletMerchant } from '@/device/apps/wallet.types'
import { keptTries } from '@/device/storage/keptTries'
import { randomBytes } from '@/device/storage/keyValueStore'
import { buildConfig } from '@/device/system/build'
import { type AskWhich, lostTries, unheardOf } from '@/helpers/lostTries'

const PATIENCE = 30_000

/** Nobody knows what came of the question. */
export class Unheard extends Error {}

/** The wallet's own server. It knows the person by the tokens of the linked account. */
async function askWallet<Answer>(config: OrvelpayConfig, path: string, body?: object): Promise<Answer> {
  const limit = new AbortController()
  const patience = setTimeout(() => limit.abort(), PATIENCE)
  const answer = await fetch(`${buildConfig.orvelpay.url}/${path}`, {
    method: body ? 'POST' : 'GET',
    signal: limit.signal,
    headers: {
      'Content-Type': 'application/json',
      Authorization: `Bearer ${config.authToken}`,
      'X-Sdk-Token': config.sdkToken,
    },
    body: body && JSON.stringify(body),
  })
    .catch(() => {
      throw new Unheard(body ? unheardOf() : 'Terjadi kesalahan jaringan, silakan coba beberapa saat lagi.')
    })
    .finally(() => clearTimeout(patience))
  const content = await answer.json().catch(() => undefined)
  // Only its own refusals come as 400: whatever else something on the way says knows nothing of the payment.
  if (!content || !(answer.ok || answer.status === 400))
    throw new Unheard(body ? unheardOf() : 'Dompet tidak dapat dihubungi, silakan coba lagi')
  if (!answer.ok) throw new Error(content.message ?? 'Dompet tidak dapat dihubungi, silakan coba lagi')
  return content
}

export interface WalletAccount {
  /** Whose it is, whichever tokens it is asked with. */
  id: number
  balance: number
  merchants: WalletMerchant[]
}

export const readAccount = (config: OrvelpayConfig) => askWallet<WalletAccount>(config, 'account')

const payments = lostTries(
  () => hex.encode(randomBytes(16)),
  // Told of a payment that was made, the wallet never refuses it.
  (error, isOpen) => !isOpen && !(error instanceof Unheard),
  keptTries(),
)

interface MerchantPayment {
  account?: WalletAccount
  merchant: WalletMerchant
  amount: number
  /** Tells the sheet in which it is paid from the next one. */
  openedAt: number
  isAnother: AskWhich
}

/** Asked again with the same reference, the wallet takes no money but tells what became of the first try. */
export async function payMerchant(
  config: OrvelpayConfig,
  { account, merchant, amount, openedAt, isAnother }: MerchantPayment,
) {
  const wish = JSON.stringify([account?.id, merchant.id, amount])
  await payments.continues(wish, openedAt, isAnother)
  const pay = (reference: string) =>
    askWallet<OrvelpayTransaction>(config, 'payments', { merchant: merchant.id, amount, reference })
  return payments.send(wish, pay, openedAt)
}

export const readTransaction = (config: OrvelpayConfig, id: string) =>
  askWallet<OrvelpayTransaction>(config, `payments/${encodeURIComponent(id)}`)
