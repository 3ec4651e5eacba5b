import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { TopupOrder } from '@/data/records/voucher'
import { encryptionService } from '@/data/services/encryptionService'
import { pointsChanged } from '@/features/membership'

type Id = number | string

/** Whose number it is and what that operator sells. Every number has an answer of its own. */
export const useOperatorQuery = (phone_number: string) =>
  useQuery({
    queryKey: ['phoneCredit', phone_number],
    queryFn: () => FETCH.listDigitalProductPulsa({ requestName: 'listDigiProductPulsa' }, { phone_number }),
    enabled: Boolean(phone_number),
  })

export const getWalletNominals = blocking(
  async (id: Id) =>
    (await FETCH.listDigitalProductEwallet({ requestName: 'listDigiProductEwallet' }, { id })).data ?? [],
)

const send = encryptionService.createSecureRequest(FETCH.redeemDigitalProduct, 'redeemDigitalProduct')

/** Spends points. After a lost answer nobody can tell whether it was done: all pages ask again what is left. */
export const buyTopup = (order: TopupOrder) => blocking(send)(order).finally(() => void pointsChanged())
